import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { act, render, screen } from '@testing-library/react-native';
import { getInitialState } from '@core/store/wrappers';
import { type PaymentsAction, paymentsAction } from './actions';
import { paymentsReducer } from './reducer';
import { usePayments } from './usePaymentContext';

test('a component is drawn again only when the content of what it selects changes', () => {
  const start = { payments: getInitialState(paymentsReducer), edits: [] };
  const store = createStore((state: typeof start = start, action: PaymentsAction) => ({
    ...state,
    payments: paymentsReducer(state.payments, action),
  }));
  const save = (action: PaymentsAction) => act(() => void store.dispatch(action));
  let drawings = 0;
  function Screen() {
    drawings++;
    const keys = usePayments(({ balanceDetail }) => balanceDetail.data?.paymentFields?.map(({ key }) => key));
    return <Text testID="charges">{keys?.join() ?? 'none'}</Text>;
  }
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  const saveCharge = (key: string, amount: number) =>
    save(paymentsAction.saveBalanceDetail({ paymentFields: [{ key, money: { amount, currency: 'USD' } }] }));
  save(paymentsAction.savePaymentMethods([{ __typename: 'BankAccount', id: '1' }]));
  expect(drawings).toBe(1);
  saveCharge('rent', 100);
  expect(screen.getByTestId('charges')).toHaveTextContent('rent');
  saveCharge('rent', 200);
  expect(drawings).toBe(2);
  saveCharge('parking', 200);
  expect(screen.getByTestId('charges')).toHaveTextContent('parking');
});
