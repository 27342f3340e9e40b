import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { LazyView } from '@core/views/loading/lazyView';

const Stack = createNativeStackNavigator();

const FeatureStacks = ({ stacks }: { stacks: [name: string, stack: LazyView<object>][] }) => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    {stacks.map(([name, stack]) => (
      <Stack.Screen key={name} name={name} component={stack} />
    ))}
  </Stack.Navigator>
);

/** A tab that holds the stacks of several features, each with its own headers. The others open above the first. */
export function stackOf<Params extends object>(stacks: { [Name in keyof Params]: LazyView<object> }) {
  const all = Object.entries<LazyView<object>>(stacks);
  const Tab = () => <FeatureStacks stacks={all} />;
  return Object.assign(Tab, { load: async () => all[0]?.[1].load() });
}
