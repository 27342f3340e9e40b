/*
 * Connects the mode screen to the store, for either a thermostat or one side of the schedule,
 * depending on whether the route has a `deviceId`. `read` brings both sources into the same shape,
 * and `save` sends the choice back to the source it came from.
 */
import { shallowEqual } from 'react-redux';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { unitAction } from '@/store/unit/actions';
import { setScheduleItems } from '@/store/unit/schedule';
import { unitSelector } from '@/store/unit/selectors';
import type { SmartParams } from '../routes';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import { ChangeMode } from './ChangeMode';
import { getModes, type Mode } from './modes';

type Props = NativeStackScreenProps<SmartParams, 'ChangeMode'>;
type Target = { systemMode: string; modes: readonly Mode[] };

function read(state: RootState, params: SmartParams['ChangeMode']): Target | undefined {
  if ('deviceId' in params) {
    const device = devicesSelector.findThermostat(state, params.deviceId);
    return device && { systemMode: device.systemMode, modes: getModes(device.subtype) };
  }
  // Friday alone is read to represent the schedule. Without a schedule there is still a target,
  // whereas a device that isn't found gives none and leaves the screen empty.
  const mode = unitSelector.getScheduleItems(state)?.Friday?.[`${params.side}_thermostat_mode`];
  return { systemMode: mode ?? '', modes: getModes(undefined) };
}

export default function ChangeModeContainer({ route: { params }, navigation }: Props) {
  const dispatch = useAppDispatch();
  // `read` builds a new object on each call, so `shallowEqual` compares its two fields to avoid
  // needless renders.
  const target = useAppSelector((state) => read(state, params), shallowEqual);
  if (!target) return null;

  function save(mode: string) {
    // An unchanged mode dispatches nothing. The narrowing from the check above doesn't reach into
    // a function declaration, hence the `?.`.
    if (mode === target?.systemMode) return;
    if ('deviceId' in params) dispatch(devicesAction.updateThermMode(params.deviceId, mode));
    else
      dispatch(
        unitAction.updateScheduleItems(setScheduleItems({ [`${params.side}_thermostat_mode`]: mode })),
      );
  }
  return (
    <ChangeMode
      {...target}
      onDone={(mode) => {
        save(mode);
        navigation.goBack();
      }}
    />
  );
}
