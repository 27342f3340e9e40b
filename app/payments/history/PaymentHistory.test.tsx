import { Provider } from 'react-redux';
import { act, render, screen } from '@testing-library/react-native';
import { configureStore } from '@/root/configureStore';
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

function open(store: ReturnType<typeof configureStore>['store']) {
  mockDrawn.mockClear();
  render(
    <Provider store={store}>
      <PaymentHistory />
    </Provider>,
  );
}

test('payments on the screen are not drawn again when the next page arrives', () => {
  const { store } = configureStore();
  store.dispatch(paymentsAction.savePaymentHistory(page('20', '19')));
  open(store);
  expect(screen.getByText('2021')).toBeOnTheScreen();
  expect(mockDrawn.mock.calls.flat()).toEqual(['3/20', '3/19']);
  act(() => void store.dispatch(paymentsAction.saveNextPaymentHistory(page('18'))));
  expect(mockDrawn.mock.calls.flat()).toEqual(['3/20', '3/19', '3/18']);
});

test('a list that stays open doesn’t say "Today" the next day', () => {
  jest.useFakeTimers({ now: new Date(2021, 2, 20, 23, 59) });
  const { store } = configureStore();
  store.dispatch(paymentsAction.savePaymentHistory(page('20')));
  open(store);
  act(() => void jest.advanceTimersByTime(120_000));
  expect(mockDrawn.mock.calls.flat()).toEqual(['Today', 'Yesterday']);
  jest.useRealTimers();
});
