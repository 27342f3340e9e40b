import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { guides } from '@core/platform/guides';
import { navigation } from '@core/services/navigation';
import { lazyView } from '@core/views/loading/lazyView';
import { TryAgain } from '@/components/loading/TryAgain';
import { OverlayLoadingContainer, StartLoader } from '@/components/overlays/OverlayLoadingContainer';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { useGetSurveys } from './main/survey/surveys';
import { loadMainShell } from './startUp';
import { useIncomingLinks } from './useIncomingLinks';

const options = {
  waiting: () => <StartLoader />,
  failed: (retry: () => void) => <TryAgain onRetry={retry} />,
};
const OnboardingNavigatorContainer = lazyView(
  () => import('./onboarding/OnboardingNavigatorContainer'),
  options,
);
const ThemedMainNavigatorContainer = lazyView(loadMainShell, options);

/** Asks for the survey together with the settings: its banner can stand there from the first drawing on. */
function SignedInShell() {
  const [survey] = useGetSurveys() ?? [];
  return <ThemedMainNavigatorContainer survey={survey} />;
}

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

/** The sign-in screens, or everything else for who is signed in. */
export function AppNavigatorContainer() {
  const isAuth = useAppSelector(authSelector.getIsAuth);
  useGuidesSession(isAuth);
  useIncomingLinks();
  useEffect(() => (isAuth ? navigation.endSession : undefined), [isAuth]);
  return (
    <View style={styles.fill}>
      <StatusBar barStyle="dark-content" />
      <OverlayLoadingContainer>
        {isAuth ? <SignedInShell /> : <OnboardingNavigatorContainer />}
      </OverlayLoadingContainer>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
