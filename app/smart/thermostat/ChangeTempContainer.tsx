import { shallowEqual } from 'react-redux';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { object } from '@core/utils/object';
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
import { refuse, type Setpoints } from './setpoints';

type Props = NativeStackScreenProps<SmartParams, 'ChangeTemp'>;
type Params = SmartParams['ChangeTemp'];
type Target = Setpoints & { systemMode: string };

function read(state: RootState, params: Params): Target | undefined {
  if ('deviceId' in params) {
    const device = devicesSelector.findThermostat(state, params.deviceId);
    return device && { systemMode: device.systemMode, heat: device.heatSetpoint, cool: device.coolSetpoint };
  }
  const { side, kind } = params;
  const day = unitSelector.getScheduleItems(state)?.Friday;
  return { systemMode: kind, [kind]: day?.[`${side}_${kind}_setpoint`] ?? limits[kind].byDefault };
}

export default function ChangeTempContainer({ route: { params }, navigation }: Props) {
  const dispatch = useAppDispatch();
  const target = useAppSelector((state) => read(state, params), shallowEqual);
  if (!target) return null;

  const { systemMode, ...setpoints } = target;

  function save(changes: Setpoints) {
    if (object.isEmpty(changes)) return;
    const refusal = refuse(systemMode); // somebody else may have changed the mode meanwhile
    if (refusal) return void dispatch(refusal);
    if ('deviceId' in params) {
      const { heat = null, cool = null } = changes;
      dispatch(devicesAction.updateThermSetpoints({ id: params.deviceId, heat, cool }));
    } else {
      const { side, kind } = params;
      dispatch(
        unitAction.updateScheduleItems(setScheduleItems({ [`${side}_${kind}_setpoint`]: changes[kind] })),
      );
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
