import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { payments } from '@core/api/payments';
import type { WebPageProps } from '@core/views/pages/WebPage';
import { OverlayHost } from '@core/views/overlays/overlay';
import { FlexibleRentApp } from './FlexibleRentApp';

jest.mock('@core/config', () => ({
  config: { BEST_EGG_PAGES_URL: 'https://partner.test' },
  localOrigin: '',
}));
const mockFetchStatus = jest.fn();
jest.mock('../usePaymentContext', () => ({
  usePaymentContext: () => ({ fetchBestEggStatus: mockFetchStatus }),
}));
let mockPage: WebPageProps | undefined;
jest.mock('@core/views/pages/WebPage', () => ({
  WebPage: (props: WebPageProps) => {
    mockPage = props;
    return null;
  },
}));

const calls: string[] = [];
const dispatched: string[] = [];

function open() {
  calls.length = dispatched.length = 0;
  mockPage = undefined;
  const state = { authorization: { id: 102 }, profile: { email: 'sam@example.test' } };
  const store = createStore((_: object = state, action: { type: string }) => {
    dispatched.push(action.type);
    return state;
  });
  render(
    <Provider store={store}>
      <OverlayHost>
        <FlexibleRentApp onClose={() => calls.push('close')} onSignup={() => calls.push('signup')} />
      </OverlayHost>
    </Provider>,
  );
}

test('the page of the partner says whether the resident has joined, and where to go', async () => {
  jest.spyOn(payments, 'createBestEggToken').mockResolvedValue('a/b');
  open();
  await waitFor(() =>
    expect(mockPage?.source).toEqual({ address: 'https://partner.test/application?token=a%2Fb' }),
  );
  const say = (message: unknown) => act(() => mockPage?.onMessage?.(message));

  say({ event: 'call-to-action', data: { url: 'javascript:alert(1)' } });
  expect(mockPage?.source).toEqual({ address: 'https://partner.test/application?token=a%2Fb' });
  say({ event: 'call-to-action', data: { url: 'https://partner.test/terms' } });
  expect(mockPage?.source).toEqual({ address: 'https://partner.test/terms' });
  for (const message of ['close', null, { event: 'resize' }, { event: 'ready' }]) say(message);
  expect(calls).toEqual([]);

  say({ event: 'close' });
  expect([calls, mockFetchStatus.mock.calls.length]).toEqual([['close'], 0]);
  say({ event: 'close', data: { status: 'Enrolled' } });
  expect([calls, mockFetchStatus.mock.calls.length]).toEqual([['close', 'signup', 'close'], 1]);
});

test('without a token there is no page: the resident is told, and the sign-up closes', async () => {
  jest.spyOn(payments, 'createBestEggToken').mockResolvedValue(undefined);
  open();
  await waitFor(() => expect(calls).toEqual(['close']));
  expect(dispatched).toContain('SHOW_MESSAGE');
  expect(mockPage).toBeUndefined();
  screen.unmount();
});
