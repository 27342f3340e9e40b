import { memo } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useAppDispatch } from '@/store/hooks';
import type { SmartNavigation } from '../routes';
import type { ThermostatView } from '../state/devices/views';
import { refuse } from '../thermostat/setpoints';
import { DeviceTile } from './DeviceTile';

const getStatus = ({ currentTemp, systemMode, fanMode }: ThermostatView) =>
  `${currentTemp} ${systemMode}${fanMode ? ` - fan ${fanMode}` : ''}`;

type Props = { item: ThermostatView; showThermActions: (item: ThermostatView) => void };

export const Thermostat = memo(function Thermostat({ item, showThermActions }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<SmartNavigation>();

  function changeTemp() {
    const refusal = refuse(item.systemMode);
    if (refusal) dispatch(refusal);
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
