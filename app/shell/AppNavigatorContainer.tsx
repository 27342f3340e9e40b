import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { api } from '@core/api';
import { useFetch } from '@core/hooks/useFetch';
import { guides } from '@core/platform/guides';
import { navigation } from '@core/services/navigation';
import { lazyView } from '@core/views/loading/lazyView';
import { TryAgain } from '@/components/loading/TryAgain';
import { OverlayLoadingContainer, StartLoader } from '@/components/overlays/OverlayLoadingContainer';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { OnboardingNavigatorContainer } from './onboarding/OnboardingNavigatorContainer';
import { loadMainShell } from './startUp';
import { useIncomingLinks } from './useIncomingLinks';

const ThemedMainNavigatorContainer = lazyView(loadMainShell, {
  waiting: () => <StartLoader />,
  failed: (retry) => <TryAgain onRetry={retry} />,
});

/** Fetches the survey together with the settings, so that after a sign-in its banner is there from the first frame. */
function SignedInShell() {
  const dispatch = useAppDispatch();
  // Only once: after a survey nobody is asked again until the next start or sign-in.
  const { data: [survey] = [] } = useFetch({
    promiseFn: api.getSurveys,
    onReject: (error) => dispatch(messageAction.showMessage(appMessages.failedToFetchSurveys(error))),
  });
  return <ThemedMainNavigatorContainer survey={survey} />;
}

/** Tells the guides service who is signed in when the app starts, until they sign out. */
function useGuidesSession(isAuth: boolean) {
  const store = useAppStore();
  const [isGuided, setGuided] = useState(isAuth);
  if (isGuided && !isAuth) setGuided(false);
  useEffect(() => {
    if (!isGuided) return;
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
  }, [store, isGuided]);
}

/** Shows the sign-in screens or, once somebody is signed in, the rest of the app. */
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
