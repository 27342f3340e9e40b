import { useNavigationState, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ComingSoon } from '@/navigation/ComingSoon';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';

const Stack = createNativeStackNavigator();

/** Keeps the place of a feature's stack until it is there. */
export default function ComingSoonNavigator() {
  const { name, key } = useRoute();
  const isFirst = useNavigationState(({ type, routes: [first] }) => type === 'tab' || first?.key === key);
  const options = isFirst ? getTabScreenNavigationOptions : titledHeader(name);
  return (
    <Stack.Navigator>
      <Stack.Screen name={name} component={ComingSoon} options={options} />
    </Stack.Navigator>
  );
}
