import { shallowEqual } from 'react-redux';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StatusBarOver } from '@/components/screens/StatusBarOver';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { unitAction } from '@/store/unit/actions';
import { setScheduleItems } from '@/store/unit/schedule';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles } from '@/theme';
import type { SmartParams } from '../routes';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import { setpoints as limits } from '../state/devices/views';
import { ChangeTemp } from './ChangeTemp';
import type { Setpoints } from './setpoints';

type Props = NativeStackScreenProps<SmartParams, 'ChangeTemp'>;
type Params = SmartParams['ChangeTemp'];
type Target = Setpoints & { systemMode: string };

function read(state: RootState, params: Params): Target | undefined {
  if ('deviceId' in params) {
    const device = devicesSelector.findThermostat(state, params.deviceId);
    return device && { systemMode: device.systemMode, heat: device.heatSetpoint, cool: device.coolSetpoint };
  }
  const { side, kind } = params;
  const value = unitSelector.getScheduleItems(state)?.Friday?.[`${side}_${kind}_setpoint`];
  return { systemMode: kind, [kind]: value ?? limits[kind].byDefault };
}

export default function ChangeTempContainer({ route: { params }, navigation }: Props) {
  const dispatch = useAppDispatch();
  const target = useAppSelector((state) => read(state, params), shallowEqual);
  if (!target) return null;

  const { systemMode, ...setpoints } = target;

  function save({ heat = null, cool = null }: { heat?: number | null; cool?: number | null }) {
    if (heat === null && cool === null) return;
    if ('deviceId' in params) {
      dispatch(devicesAction.updateThermSetpoints({ id: params.deviceId, heat, cool }));
    } else {
      const { side, kind } = params;
      const change = { [`${side}_${kind}_setpoint`]: heat ?? cool };
      dispatch(unitAction.updateScheduleItems(setScheduleItems(change)));
    }
  }
  return (
    <>
      <StatusBarOver background={appStyles.theme.getCool()} />
      <ChangeTemp
        systemMode={systemMode}
        setpoints={setpoints}
        onDone={(changes) => {
          save(changes);
          navigation.goBack();
        }}
      />
    </>
  );
}
