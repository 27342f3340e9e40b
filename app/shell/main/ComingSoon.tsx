import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ComingSoon } from '@/navigation/ComingSoon';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';

const Stack = createNativeStackNavigator();

/** Keeps the place of a feature's stack until it is there. */
export default function ComingSoonNavigator() {
  const { name } = useRoute();
  return (
    <Stack.Navigator>
      <Stack.Screen name={name} component={ComingSoon} options={getTabScreenNavigationOptions} />
    </Stack.Navigator>
  );
}
