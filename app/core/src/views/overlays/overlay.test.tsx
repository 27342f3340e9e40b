import React, { createContext, use } from 'react';
import { Text } from 'react-native';
import { NavigationContainer, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useForm, useFormContext } from 'react-hook-form';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FormProvider } from '../fields/FormProvider';
import { AnimatedOverlay } from './AnimatedOverlay';
import { OverlayHost } from './overlay';
import { shareWithSheets } from './contextBridge';

const Balance = shareWithSheets(createContext(0));

test('a sheet sees what its screen sees: form, navigation and the contexts of a feature', () => {
  function Content() {
    const { setValue, watch } = useFormContext<{ amount: number }>();
    const { setParams } = useNavigation();
    const { name, params } = useRoute();
    const balance = use(Balance);
    const payAll = () => {
      setValue('amount', balance);
      setParams({ isPaid: true });
    };
    return (
      <Text onPress={payAll}>{`${name} ${watch('amount')} of ${balance} ${JSON.stringify(params)}`}</Text>
    );
  }
  function Rent() {
    const form = useForm({ defaultValues: { amount: 5 } });
    return (
      <Balance value={70}>
        <FormProvider {...form}>
          <AnimatedOverlay isVisible>
            <Content />
          </AnimatedOverlay>
        </FormProvider>
      </Balance>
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
  fireEvent.press(screen.getByText('Rent 5 of 70 undefined'));
  expect(screen.getByText('Rent 70 of 70 {"isPaid":true}')).toBeTruthy();
});
