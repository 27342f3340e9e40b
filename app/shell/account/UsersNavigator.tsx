import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import type { UsersParams } from './routes';
import { UsersContainer } from './UsersContainer';

const Stack = createNativeStackNavigator<UsersParams>();

export default function UsersNavigator() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Users" component={UsersContainer} options={titledHeader('Users')} />
    </Stack.Navigator>
  );
}
