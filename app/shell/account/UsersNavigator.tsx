import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { screenLayout } from '@/navigation/screenLayout';
import type { UsersParams } from './routes';
import { UsersContainer } from './UsersContainer';

const Stack = createNativeStackNavigator<UsersParams>();

export default function UsersNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="Users" component={UsersContainer} options={titledHeader('Users')} />
    </Stack.Navigator>
  );
}
