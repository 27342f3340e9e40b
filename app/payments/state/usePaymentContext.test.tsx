import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { act, render, screen } from '@testing-library/react-native';
import { getInitialState } from '@core/store/wrappers';
import { type PaymentsAction, paymentsAction } from './actions';
import { paymentsReducer } from './reducer';
import { usePaymentContext } from './usePaymentContext';

test('a component is rendered again only when a member changes that it has read', () => {
  const start = { payments: getInitialState(paymentsReducer), edits: [] };
  const store = createStore((state: typeof start = start, action: PaymentsAction) => ({
    ...state,
    payments: paymentsReducer(state.payments, action),
  }));
  const save = (action: PaymentsAction) => act(() => void store.dispatch(action));
  let drawings = 0;
  function Screen({ showsMethods }: { showsMethods?: boolean }) {
    drawings++;
    const payments = usePaymentContext();
    return (
      <>
        <Text testID="balance">{payments.balanceDetail.data?.paymentFields?.length ?? 'none'}</Text>
        {showsMethods && <Text testID="methods">{payments.paymentMethods.data?.length ?? 'none'}</Text>}
      </>
    );
  }
  const draw = (showsMethods: boolean) => (
    <Provider store={store}>
      <Screen showsMethods={showsMethods} />
    </Provider>
  );
  const { rerender } = render(draw(false));
  const saveMethods = (...ids: string[]) =>
    save(paymentsAction.savePaymentMethods(ids.map((id) => ({ __typename: 'BankAccount', id }))));
  saveMethods('1');
  expect(drawings).toBe(1);
  save(paymentsAction.saveBalanceDetail({ paymentFields: [{ key: 'rent' }] }));
  expect(screen.getByTestId('balance')).toHaveTextContent('1');
  expect(drawings).toBe(2);

  rerender(draw(true));
  expect(screen.getByTestId('methods')).toHaveTextContent('1');
  saveMethods('1', '2');
  expect(screen.getByTestId('methods')).toHaveTextContent('2');
});
