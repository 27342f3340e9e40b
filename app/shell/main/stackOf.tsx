import type { ComponentType } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** A tab made of the stacks of several features, each with its own headers: the others open above the first. */
export function stackOf<Params extends object>(stacks: { [Name in keyof Params]?: ComponentType }) {
  const Stack = createNativeStackNavigator();
  return function FeatureStacks() {
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {Object.entries<ComponentType | undefined>(stacks).map(
          ([name, stack]) => stack && <Stack.Screen key={name} name={name} component={stack} />,
        )}
      </Stack.Navigator>
    );
  };
}
