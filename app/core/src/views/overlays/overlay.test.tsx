import { Text } from 'react-native';
import { NavigationContainer, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useForm, useFormContext } from 'react-hook-form';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FormProvider } from '../fields/FormProvider';
import { AnimatedOverlay } from './AnimatedOverlay';
import { OverlayHost } from './overlay';

test('a sheet sees what its screen sees: form and navigation', () => {
  function Content() {
    const { setValue, watch } = useFormContext<{ amount: number }>();
    const { setParams } = useNavigation();
    const { name, params } = useRoute();
    const payAll = () => {
      setValue('amount', 70);
      setParams({ isPaid: true });
    };
    return <Text onPress={payAll}>{`${name} ${watch('amount')} ${JSON.stringify(params)}`}</Text>;
  }
  function Rent() {
    const form = useForm({ defaultValues: { amount: 5 } });
    return (
      <FormProvider {...form}>
        <AnimatedOverlay isVisible>
          <Content />
        </AnimatedOverlay>
      </FormProvider>
    );
  }
  const Stack = createNativeStackNavigator();
  render(
    <OverlayHost>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Rent" component={Rent} />
        </Stack.Navigator>
      </NavigationContainer>
    </OverlayHost>,
  );
  fireEvent.press(screen.getByText('Rent 5 undefined'));
  expect(screen.getByText('Rent 70 {"isPaid":true}')).toBeTruthy();
});
