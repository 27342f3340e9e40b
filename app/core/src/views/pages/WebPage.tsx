import React, { useContext, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { localOrigin } from '../../config';
import { os } from '../../platform/os';
import { json } from '../../utils/json';
import { FailureView } from '../loading/ErrorBoundary';
import { KeyboardAvoidingView } from '../phone/keyboard';
import { originOfPage, speakerOf, type PageSource } from './pageSource';

export type WebPageHandle = {
  /** Arrives as a `message` event at the page's window. */
  post: (message: string) => void;
};

export type WebPageProps = {
  ref?: React.Ref<WebPageHandle>;
  /** When the address changes, the open page navigates to it. */
  source: PageSource;
  /** Says to screen readers what the page is. */
  title: string;
  /** What the page posts to its `parent` window: heard only from the host that it was opened at. */
  onMessage?: (message: unknown) => void;
  /** Where the page is about to go. `false` keeps it where it is. */
  onNavigate?: (address: string) => boolean | void;
  /** Called when the phone has ended the page, and with it whatever was entered there. */
  onEnd?: () => void;
  /** Lies over the page until it has loaded. */
  loading?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * The page has no parent window here but itself. What it posts there goes to the app, and to the page as well: many use
 * messages to themselves. Android delivers the app's own messages at the document.
 */
const bridge = `(function () {
  if (window.isInApp) return;
  window.isInApp = true;
  var postToPage = window.postMessage;
  window.postMessage = function (message) {
    postToPage.apply(window, arguments);
    try { window.ReactNativeWebView.postMessage(JSON.stringify(message)); } catch (notForTheApp) {}
  };
  document.addEventListener('message', function (event) {
    window.dispatchEvent(new MessageEvent('message', { data: event.data }));
  });
})(); true;`;

/** An iPhone also asks about the frames that a page writes itself. */
const pages = ['https://*', 'about:srcdoc', localOrigin].filter(Boolean);

/**
 * The page of a partner, or one of our own, as part of a screen. It begins anew when the phone has ended it to save
 * memory, as happens while another app is open. The second time the resident decides, since the page may be too big for
 * the phone.
 */
export function WebPage(props: WebPageProps) {
  const [endings, setEndings] = useState(0);
  function beginAnew() {
    setEndings(endings + 1);
    props.onEnd?.();
  }
  if (endings < 2) return <Page key={endings} {...props} onEnd={beginAnew} />;
  return (
    <View style={[styles.page, props.style]}>
      <FailureView.Consumer>{(Failure) => <Failure onRetry={() => setEndings(0)} />}</FailureView.Consumer>
    </View>
  );
}

function Page({ ref, source, title, onMessage, onNavigate, onEnd, loading, style }: WebPageProps) {
  const view = useRef<WebView>(null);
  const [speaker] = useState(() => speakerOf(source));
  const [isLoaded, setLoaded] = useState(false);
  const Failure = useContext(FailureView);
  const isOurs = 'html' in source;
  const lastAsked = useRef(isOurs ? '' : source.address);

  useImperativeHandle(ref, () => ({ post: (message) => view.current?.postMessage(message) }), []);

  function mayGo(address: string) {
    lastAsked.current = address;
    return onNavigate?.(address) !== false;
  }

  return (
    // An iPhone scrolls a page's field above the keyboard by itself; Android wants the page to end there.
    <KeyboardAvoidingView
      automaticOffset
      behavior="padding"
      enabled={os === 'android' && !isOurs}
      style={[styles.page, style]}
    >
      <WebView
        ref={view}
        source={isOurs ? source : { uri: source.address }}
        originWhitelist={isOurs ? [] : pages} // other addresses open in the apps that are for them
        accessibilityLabel={title}
        injectedJavaScriptBeforeContentLoaded={bridge}
        injectedJavaScript={bridge} // on Android the first one may come too late for the page's own scripts
        onMessage={({ nativeEvent: { url, data } }) => {
          if (isOurs || originOfPage(url) === speaker) onMessage?.(json.parse(data));
        }}
        // Android asks only for the page itself, and doesn't name the frame.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || mayGo(url)}
        onNavigationStateChange={({ url }) => {
          // After a form was sent, Android doesn't ask.
          if (!isOurs && url !== lastAsked.current && !mayGo(url)) view.current?.stopLoading();
        }}
        onLoadEnd={() => setLoaded(true)}
        onContentProcessDidTerminate={onEnd}
        onRenderProcessGone={onEnd}
        renderError={() => (
          <View style={styles.over}>
            <Failure onRetry={() => view.current?.reload()} />
          </View>
        )}
        incognito // whoever signs in next on this phone must not find the former resident signed in to PayPal
        contentInsetAdjustmentBehavior="automatic"
        scrollEnabled={!isOurs} // our own pages fit, and a finger may draw on them
        style={styles.view}
      />
      {!isLoaded && !!loading && <View style={styles.over}>{loading}</View>}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  view: { backgroundColor: 'transparent' },
  over: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
