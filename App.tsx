import { type PropsWithChildren, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Dimensions, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Provider } from 'react-redux';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { api } from '@core/api';
import { config } from '@core/config';
import { guides } from '@core/platform/guides';
import { os } from '@core/platform/os';
import { deviceInfo } from '@core/services/deviceInfo';
import { configureLD } from '@core/services/flags';
import { log } from '@core/services/logger';
import { checkVersion } from '@core/services/versionCheck';
import { GestureRoot } from '@core/views/phone/GestureRoot';
import { KeyboardProvider } from '@core/views/phone/keyboard';
import { ErrorBoundary, FailureView } from '@core/views/loading/ErrorBoundary';
import { Deferred } from '@core/views/loading/Deferred';
import { OverlayHost } from '@core/views/overlays/overlay';
import { ToastHost } from '@core/views/overlays/ToastHost';
import { TryAgain } from '@/components/loading/TryAgain';
import { DialogHost } from '@/components/overlays/DialogHost';
import { AppNavigatorContainer } from '@/shell/AppNavigatorContainer';
import { MessageBar } from '@/shell/warnings/MessageBar';
import { CellWarningContainer } from '@/shell/warnings/CellWarningContainer';
import { DeviceWarningContainer } from '@/shell/warnings/DeviceWarningContainer';
import { authSelector } from '@/store/authorization/selectors';
import { persistor, store } from './app/root/store';
import { appStyles } from '@/theme';
import { loadFonts } from '@/theme/loadFonts';

const checkThisVersion = () =>
  checkVersion({
    appId: os === 'ios' ? config.APPLE_STORE_ID : deviceInfo.getBundleId(),
    appName: config.APP_UPGRADE_APP_NAME,
    appVersion: deviceInfo.getVersion(),
    platform: os,
    environment: config.ENVIRONMENT,
  });

/** Whether the app's fonts have loaded, or have failed to. */
function useFonts(): boolean {
  const [loading] = useState(loadFonts);
  const [areReady, setReady] = useState(!loading);
  useEffect(() => {
    void loading?.catch((error: unknown) => log('no fonts', error)).then(() => setReady(true));
  }, [loading]);
  return areReady;
}

/** Each of these may fail: whoever needs it tries again or does without. */
const prepareServices = () =>
  Promise.allSettled([
    api.prepare(),
    guides.setup(),
    checkThisVersion(),
    // Flags are loaded early, so that no screen changes while the resident is looking at it.
    configureLD(authSelector.getLDUserInfo(store.getState())),
  ]);

const isRestored = () => persistor.getState().bootstrapped;

/**
 * Whether the stored state has been read. Android also starts the app without a view, for a push message: then nothing
 * is read.
 */
function useStoredState(): boolean {
  useLayoutEffect(() => persistor.persist(), []);
  return useSyncExternalStore(persistor.subscribe, isRestored);
}

/** Starts what nobody waits for after the first screen has appeared. */
function useLateStart(): void {
  useEffect(() => {
    const timer = setTimeout(prepareServices, 1000);
    return () => clearTimeout(timer);
  }, []);
}

/** Browsers report their insets only after the first render, which shouldn't wait for them. */
const firstMetrics = initialWindowMetrics ?? {
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

/** Shown while the fonts and the stored state are loading. */
const PlaceHolder = () => <View style={styles.placeHolder} />;

/** On a tablet, an unfolded phone or a computer the app has the size of a phone. */
function Frame({ children }: PropsWithChildren) {
  const isWide = useWindowDimensions().width >= appStyles.WIDE_WINDOW;
  return (
    <View style={[styles.fill, isWide && styles.desk]}>
      <View style={[styles.fill, isWide && styles.frame]}>{children}</View>
    </View>
  );
}

export default function App() {
  const hasFonts = useFonts();
  const hasState = useStoredState();
  useLateStart();
  if (!hasFonts || !hasState) return <PlaceHolder />;
  return (
    <GestureRoot style={styles.fill}>
      <Frame>
        <SafeAreaProvider initialMetrics={firstMetrics}>
          <KeyboardProvider>
            <Provider store={store}>
              <FailureView value={TryAgain}>
                <ErrorBoundary>
                  <OverlayHost>
                    <AppNavigatorContainer />
                    <CellWarningContainer />
                    <DeviceWarningContainer />
                  </OverlayHost>
                  <Deferred>
                    {() => (
                      <>
                        <DialogHost />
                        <MessageBar />
                        <ToastHost />
                      </>
                    )}
                  </Deferred>
                </ErrorBoundary>
              </FailureView>
            </Provider>
          </KeyboardProvider>
        </SafeAreaProvider>
      </Frame>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  desk: { alignItems: 'center', justifyContent: 'center', backgroundColor: appStyles.color.primaryLight15 },
  frame: {
    width: appStyles.dimension.fullWidth,
    maxHeight: appStyles.dimension.fullHeight,
    overflow: 'hidden',
  },
  placeHolder: { flex: 1, backgroundColor: appStyles.color.screenBg },
});
