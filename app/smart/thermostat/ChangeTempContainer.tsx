import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StatusBarOver } from '@/components/screens/StatusBarOver';
import { useAppDispatch } from '@/store/hooks';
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
import { useTarget } from '../parts/useTarget';

type Props = NativeStackScreenProps<SmartParams, 'ChangeTemp'>;
type Params = SmartParams['ChangeTemp'];
type Target = { systemMode: string; setpoints: Setpoints };

function read(state: RootState, params: Params): Target | undefined {
  if ('deviceId' in params) {
    const device = devicesSelector.findThermostat(state, params.deviceId);
    return (
      device && {
        systemMode: device.systemMode,
        setpoints: { heat: device.heatSetpoint, cool: device.coolSetpoint },
      }
    );
  }
  const { side, kind } = params;
  const value = unitSelector.getScheduleItems(state)?.Friday?.[`${side}_${kind}_setpoint`];
  return { systemMode: kind, setpoints: { [kind]: value ?? limits[kind].byDefault } };
}

/** Only changed setpoints are sent. */
function changed(before: Setpoints, { heat, cool }: Setpoints) {
  const isNew = (value: number | undefined, old: number | undefined) => value !== undefined && value !== old;
  return {
    heat: isNew(heat, before.heat) ? heat : undefined,
    cool: isNew(cool, before.cool) ? cool : undefined,
  };
}

export default function ChangeTempContainer({ route: { params }, navigation }: Props) {
  const dispatch = useAppDispatch();
  const target = useTarget((state) => read(state, params));
  if (!target) return null;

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
        {...target}
        onDone={(setpoints) => {
          save(changed(target.setpoints, setpoints));
          navigation.goBack();
        }}
      />
    </>
  );
}
