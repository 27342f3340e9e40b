import { memo } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import type { SmartNavigation } from '../routes';
import type { ThermostatView } from '../state/devices/views';
import { refusals } from '../thermostat/setpoints';
import { DeviceTile } from './DeviceTile';

const getStatus = ({ currentTemp, systemMode, fanMode }: ThermostatView) =>
  `${currentTemp} ${systemMode}${fanMode ? ` - fan ${fanMode}` : ''}`;

type Props = { item: ThermostatView; showThermActions: (item: ThermostatView) => void };

export const Thermostat = memo(function Thermostat({ item, showThermActions }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<SmartNavigation>();

  function changeTemp() {
    const refusal = refusals[item.systemMode];
    if (refusal)
      dispatch(messageAction.showMessage(refusal, { type: 'warning', duration: 6000, isAnswer: true }));
    else navigation.navigate('ChangeTemp', { deviceId: item.id });
  }
  return (
    <DeviceTile
      device={item}
      status={getStatus(item)}
      onPress={changeTemp}
      second={{ icon: 'ellipsis-horizontal', label: 'Adjust', onPress: () => showThermActions(item) }}
    />
  );
});
