import { Provider } from 'react-redux';
import { act, render, screen } from '@testing-library/react-native';
import { configureStore } from '@/store/root/configureStore';
import { paymentsAction } from '../state/actions';
import PaymentHistory from './PaymentHistory';

const mockDrawn = jest.fn();
jest.mock('@/components/lists/HistoryListItem', () => ({
  ...jest.requireActual('@/components/lists/HistoryListItem'),
  HistoryListItem({ circleText }: { circleText: string }) {
    mockDrawn(circleText);
    return null;
  },
}));

const page = (...days: string[]) => ({
  data: days.map((day) => ({ cursor: day, node: { transId: day, transactionDate: `2021-03-${day}` } })),
  hasNextPage: true,
});

test('payments on the screen are not drawn again when the next page arrives', () => {
  const { store } = configureStore();
  store.dispatch(paymentsAction.savePaymentHistory(page('20', '19')));
  render(
    <Provider store={store}>
      <PaymentHistory />
    </Provider>,
  );
  expect(screen.getByText('2021')).toBeOnTheScreen();
  expect(mockDrawn.mock.calls.flat()).toEqual(['3/20', '3/19']);
  act(() => void store.dispatch(paymentsAction.saveNextPaymentHistory(page('18'))));
  expect(mockDrawn.mock.calls.flat()).toEqual(['3/20', '3/19', '3/18']);
});
