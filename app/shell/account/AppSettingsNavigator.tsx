import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { screenLayout } from '@/navigation/screenLayout';
import type { AppSettingsParams } from './routes';
import { SettingsContainer } from './SettingsContainer';

const Stack = createNativeStackNavigator<AppSettingsParams>();

export default function AppSettingsNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="Settings" component={SettingsContainer} options={titledHeader('App Settings')} />
    </Stack.Navigator>
  );
}
