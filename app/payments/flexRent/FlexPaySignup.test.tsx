import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { payments } from '@core/api/payments';
import type { WebPageProps } from '@core/views/pages/WebPage';
import { FlexPaySignup } from './FlexPaySignup';

jest.mock('@core/config', () => ({
  config: { BEST_EGG_PAGES_URL: 'https://partner.test' },
  localOrigin: '',
}));
const mockJoin = jest.fn();
jest.mock('../state/usePaymentContext', () => ({
  usePaymentContext: () => ({ joinFlexibleRent: mockJoin }),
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

/** Renders the sign-up for a resident whose address was stored before a restart. */
function open() {
  calls.length = dispatched.length = 0;
  mockPage = undefined;
  mockJoin.mockClear();
  const state = {
    appstate: { news: 0, returns: 0 },
    profile: { user_id: 102, email: 'sam@example.test' },
    resident: { contactEmail: 'sam@example.test', homeAddress: { address: '1 Elm', state: 'TX' } },
  };
  const store = createStore((_: object = state, action: { type: string }) => {
    dispatched.push(action.type);
    return state;
  });
  render(
    <Provider store={store}>
      <FlexPaySignup onClose={() => calls.push('close')} onSignup={() => calls.push('signup')} />
    </Provider>,
  );
}

async function openPage() {
  jest.spyOn(payments, 'createBestEggToken').mockResolvedValue('a/b');
  open();
  const first = { address: 'https://partner.test/application?token=a%2Fb' };
  await waitFor(() => expect(mockPage?.source).toEqual(first));
  return (message: unknown) => act(() => mockPage?.onMessage?.(message));
}

test('the partner’s page opens links, and reports once that the resident has joined', async () => {
  const say = await openPage();
  say({ event: 'call-to-action', data: { url: 'javascript:alert(1)' } });
  expect(mockPage?.source).toEqual({ address: 'https://partner.test/application?token=a%2Fb' });
  say({ event: 'call-to-action', data: { url: 'https://partner.test/terms' } });
  expect(mockPage?.source).toEqual({ address: 'https://partner.test/terms' });
  for (const message of ['close', null, { event: 'resize' }, { event: 'ready' }]) say(message);
  expect(calls).toEqual([]);

  say({ event: 'close', data: { status: 'Enrolled' } });
  say({ event: 'close' });
  expect(calls).toEqual(['signup']);
  expect(mockJoin).toHaveBeenCalledTimes(1);
});

test('leaving without having joined closes the sign-up', async () => {
  const say = await openPage();
  say({ event: 'close' });
  say({ event: 'close', data: { status: 'Enrolled' } });
  expect(calls).toEqual(['close']);
});

test('a page that the phone has ended opens again at a new address', async () => {
  await openPage();
  jest.spyOn(payments, 'createBestEggToken').mockResolvedValue('c');
  act(() => mockPage?.onEnd?.());
  fireEvent.press(screen.getByText('Try again'));
  await waitFor(() =>
    expect(mockPage?.source).toEqual({ address: 'https://partner.test/application?token=c' }),
  );
});

test('without a token the sign-up closes with a message', async () => {
  jest.spyOn(payments, 'createBestEggToken').mockResolvedValue(undefined);
  open();
  await waitFor(() => expect(calls).toEqual(['close']));
  expect(dispatched).toContain('SHOW_MESSAGE');
  expect(mockPage).toBeUndefined();
});
