import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { screenLayout } from '@/navigation/screenLayout';
import type { WorkOrderParams } from '../routes';
import { Emergency } from './Emergency';
import { WorkOrderTabBar } from './WorkOrderTabBar';

const Stack = createNativeStackNavigator<WorkOrderParams>();

export default function WorkOrderNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="WorkOrder" component={WorkOrderTabBar} options={titledHeader('Work Order')} />
      <Stack.Screen name="WorkOrderEmergency" component={Emergency} options={titledHeader('')} />
    </Stack.Navigator>
  );
}
