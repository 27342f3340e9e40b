import type { WebViewProps } from 'react-native-webview';
import { act, render } from '@testing-library/react-native';
import { SignatureView } from './SignatureView';

let shown: Required<WebViewProps>;
jest.mock('react-native-webview', () => ({
  WebView: (props: typeof shown) => {
    shown = props;
    return null;
  },
}));

const say = (message: unknown) =>
  act(() => shown.onMessage({ nativeEvent: { url: '', data: JSON.stringify(message) } } as never));
const dataURI = 'data:image/png;base64,iVBORw0K';

test('the page brings its library along, and only a picture is a signature', () => {
  const onSave = jest.fn();
  render(<SignatureView onSave={onSave} />);
  const { html } = shown.source as { html: string };
  expect(html.includes('Signature Pad v')).toBe(true);
  expect(/<(script|link|img)[^>]+(src|href)=/.test(html)).toBe(false);

  say({ type: 'SAVE_SIGNATURE', dataURI });
  say({ type: 'SAVE_SIGNATURE', dataURI: 'https://elsewhere.test/signature.png' });
  say({ type: 'SAVE_SIGNATURE' });
  say('SAVE_SIGNATURE');
  expect(onSave.mock.calls).toEqual([[dataURI]]);
});

test('a signature goes with its page when the phone ends that', () => {
  const onSave = jest.fn();
  render(<SignatureView onSave={onSave} />);
  for (let endings = 0; endings < 2; endings++) {
    say({ type: 'SAVE_SIGNATURE', dataURI });
    expect(onSave).toHaveBeenLastCalledWith(dataURI);
    act(() => shown.onContentProcessDidTerminate({} as never));
    expect(onSave).toHaveBeenLastCalledWith('');
  }
});
