import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { LazyView } from '@core/views/loading/lazyView';

/** A tab made of the stacks of several features, each with its own headers: the others open above the first. */
export function stackOf<Params extends object>(stacks: { [Name in keyof Params]: LazyView<object> }) {
  const Stack = createNativeStackNavigator();
  const all = Object.entries<LazyView<object>>(stacks);
  const FeatureStacks = () => (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {all.map(([name, stack]) => (
        <Stack.Screen key={name} name={name} component={stack} />
      ))}
    </Stack.Navigator>
  );
  return Object.assign(FeatureStacks, { load: async () => all[0]?.[1].load() });
}
