import type { WebViewProps } from 'react-native-webview';
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared';
import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FailureView } from '../loading/ErrorBoundary';
import { WebPage } from './WebPage';

jest.mock('../../config', () => ({ config: {}, localOrigin: 'http://10.0.0.2:4000' }));

let shown: Required<WebViewProps>;
jest.mock('react-native-webview', () => ({
  WebView: (props: typeof shown) => {
    shown = props;
    return null;
  },
}));

const address = 'https://partner.test/status?token=1';
const event = (nativeEvent: object) => ({ nativeEvent }) as never;

test('a page is heard only from the host that it was opened at', () => {
  const onMessage = jest.fn();
  render(<WebPage source={{ address }} title="Status" onMessage={onMessage} />);
  const say = (url: string, data: string) => act(() => shown.onMessage(event({ url, data })));
  say('https://partner.test/other', '{"event":"ready"}');
  say('https://partner.test.evil.test/', '{"event":"close"}');
  say('http://partner.test/', '{"event":"close"}');
  expect(onMessage.mock.calls).toEqual([[{ event: 'ready' }]]);
});

test('what a page posts reaches the app, and the page itself as in any browser', () => {
  render(<WebPage source={{ address }} title="Status" />);
  const toApp = jest.fn();
  const toPage = jest.fn();
  const page = {
    postMessage: toPage,
    ReactNativeWebView: { postMessage: toApp },
    document: { addEventListener: jest.fn() },
  };
  const load = (script: string) => new Function('window', 'document', script)(page, page.document);
  load(shown.injectedJavaScriptBeforeContentLoaded);
  load(shown.injectedJavaScript);
  const circle: { self?: object } = {};
  circle.self = circle;
  page.postMessage({ event: 'ready' }, '*');
  page.postMessage(circle, '*');
  expect(toApp.mock.calls).toEqual([['{"event":"ready"}']]);
  expect(toPage.mock.calls).toEqual([
    [{ event: 'ready' }, '*'],
    [circle, '*'],
  ]);
});

test.each([
  ['an iPhone', { isTopFrame: true }],
  ['Android', {}],
])(
  'each way of leaving is asked about once, and what lies inside the page is its own: on %s',
  (_, ofPage) => {
    const onNavigate = jest.fn((to: string) => !to.includes('maps'));
    render(<WebPage source={{ address }} title="Places" onNavigate={onNavigate} />);
    const ask = (request: object) => shown.onShouldStartLoadWithRequest(request as never);
    const go = (url: string) => {
      const mayGo = ask({ url, ...ofPage });
      if (mayGo) shown.onNavigationStateChange({ url, loading: true } as never);
      return mayGo;
    };
    expect(go('https://maps.test/1')).toBe(false);
    expect(go('https://maps.test/1')).toBe(false); // pressed again
    expect(ask({ url: 'https://maps.test/frame', isTopFrame: false })).toBe(true);
    expect(go('https://partner.test/next')).toBe(true);
    shown.onNavigationStateChange({ url: 'https://partner.test/sent', loading: true } as never); // by a form
    expect(onNavigate.mock.calls.flat()).toEqual([
      'https://maps.test/1',
      'https://maps.test/1',
      'https://partner.test/next',
      'https://partner.test/sent',
    ]);
  },
);

test.each([
  ['https://partner.test/frame', true],
  ['about:srcdoc', true], // written by the page itself
  ['partner-app://open', false],
])('%s opens in a frame of the page: %s', (url, opens) => {
  render(<WebPage source={{ address }} title="Page" />);
  const decide = jest.fn();
  const ask = createOnShouldStartLoadWithRequest(
    decide,
    shown.originWhitelist,
    shown.onShouldStartLoadWithRequest,
  );
  ask(event({ url, isTopFrame: false, lockIdentifier: 1 }));
  expect(decide).toHaveBeenCalledWith(opens, url, 1);
});

test.each([
  [address, true],
  ['http://10.0.0.2:4000/pages/bank-link', true],
  ['http://partner.test/status', false],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
  ['', false],
])('%s is shown: %s', (given, isShown) => {
  const show = () => render(<WebPage source={{ address: given }} title="Page" />);
  if (isShown) expect(show).not.toThrow();
  else {
    const quiet = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    expect(show).toThrow('This is no address of a page');
    quiet.mockRestore();
  }
});

test('a page that the phone has ended begins anew, and the second time only when the resident wants it to', () => {
  render(
    <FailureView value={({ onRetry }) => <Text onPress={onRetry}>Try again</Text>}>
      <WebPage source={{ address }} title="Page" loading={<Text>Loading</Text>} />
    </FailureView>,
  );
  const load = () => act(() => shown.onLoadEnd(event({})));
  const end = () => act(() => shown.onRenderProcessGone(event({ didCrash: false })));
  load();
  expect(screen.queryByText('Loading')).toBeNull();
  end();
  expect(screen.getByText('Loading')).toBeTruthy();
  load();
  end();
  expect(screen.queryByText('Loading')).toBeNull();
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('Loading')).toBeTruthy();
});
