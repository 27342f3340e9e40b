import { memo } from 'react';
import { View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { useAppDispatch } from '@/store/hooks';
import { ChangeGuard } from '../parts/ChangeGuard';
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
          onPress: () => navigation.navigate('LockCodes', { lockId: item.id }),
        }}
      />
      <ChangeGuard state={item.state} />
    </View>
  );
});
