import { memo, useState } from 'react';
import { View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { useAppDispatch } from '@/store/hooks';
import type { SmartNavigation } from '../routes';
import { devicesAction } from '../state/devices/actions';
import type { LockView } from '../state/devices/views';
import { DeviceTile } from './DeviceTile';

export const Lock = memo(function Lock({ item }: { item: LockView }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<SmartNavigation>();
  return (
    <View>
      <DeviceTile
        device={item}
        status={item.state}
        onPress={() => dispatch(devicesAction.toggleLock(item.id))}
        second={{
          icon: 'keypad',
          label: 'Codes of',
          onPress: () => navigation.navigate('LockCodes', { id: item.id }),
        }}
      />
      <ChangeGuard state={item.state} />
    </View>
  );
});

/** Ignores presses right after the lock's state has changed: they were meant for the state before. */
function ChangeGuard({ state }: { state: string }) {
  const [last, setLast] = useState({ state, changes: 0 });
  if (last.state !== state) setLast({ state, changes: last.changes + 1 });
  return last.changes > 0 && <TapGuard key={last.changes} />;
}
