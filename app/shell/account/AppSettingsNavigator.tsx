import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import type { AppSettingsParams } from './routes';
import { SettingsContainer } from './SettingsContainer';

const Stack = createNativeStackNavigator<AppSettingsParams>();

export default function AppSettingsNavigator() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Settings" component={SettingsContainer} options={titledHeader('App Settings')} />
    </Stack.Navigator>
  );
}
