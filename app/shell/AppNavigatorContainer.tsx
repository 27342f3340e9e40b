import { useEffect } from 'react';
import { Linking, StatusBar, StyleSheet, View } from 'react-native';
import { guides } from '@core/platform/guides';
import { openingLink } from '@core/platform/openingLink';
import { os } from '@core/platform/os';
import { lazyView } from '@core/views/loading/lazyView';
import { TryAgain } from '@/components/loading/TryAgain';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { appStyles } from '@/theme';
import { incomingLinks } from '@/navigation/incomingLinks';
import { loadMainShell } from './startUp';

const failed = (retry: () => void) => <TryAgain onRetry={retry} />;
const OnboardingNavigatorContainer = lazyView(() => import('./onboarding/OnboardingNavigatorContainer'), {
  failed,
});
const ThemedMainNavigatorContainer = lazyView(loadMainShell, { failed });

/** The guides service learns who is here, and that he has left: what the next resident does isn't his. */
function useGuidesSession(isAuth: boolean) {
  const store = useAppStore();
  useEffect(() => {
    if (!isAuth) return;
    const state = store.getState();
    const { firstName, last_name: lastName, login: email } = authSelector.getProfile(state);
    const accountId = String(authSelector.getUnitId(state) ?? -1);
    void guides.startSession({
      id: String(authSelector.getUserId(state)),
      accountId,
      firstName,
      lastName,
      email,
    });
    return () => void guides.endSession();
  }, [store, isAuth]);
}

/** The link that opened the app, and those that come while it runs. */
function useIncomingLinks() {
  useEffect(() => {
    void openingLink.get().then((link) => link && incomingLinks.receive(link));
    const subscription = Linking.addEventListener('url', ({ url }) => incomingLinks.receive(url));
    return () => subscription.remove();
  }, []);
}

/** The sign-in screens, or everything else for who is signed in. */
export function AppNavigatorContainer() {
  const isAuth = useAppSelector(authSelector.getIsAuth);
  useGuidesSession(isAuth);
  useIncomingLinks();
  return (
    <View style={styles.fill}>
      {os === 'ios' ? (
        <StatusBar barStyle="dark-content" />
      ) : (
        <StatusBar barStyle="light-content" backgroundColor={appStyles.theme.getPrimaryDark25()} />
      )}
      {isAuth ? <ThemedMainNavigatorContainer /> : <OnboardingNavigatorContainer />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
