import { useCallback, useMemo, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DrawerActions, type NavigationState } from '@react-navigation/native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Survey } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { Deferred } from '@core/views/loading/Deferred';
import { lazyView } from '@core/views/loading/lazyView';
import { LoadingPlaceholder } from '@core/views/loading/LoadingPlaceholder';
import { AppStateContainer } from '@/components/watchers/AppStateContainer';
import { StartLoader } from '@/components/overlays/OverlayLoadingContainer';
import { NetInfoContainer } from '@/components/watchers/NetInfoContainer';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { ShellContainer } from '@/navigation/ShellContainer';
import { createScreenTable } from './links';
import { MainNavigator } from './MainNavigator';
import { NotificationTaps } from './NotificationTaps';
import { SurveyContainer } from './survey/SurveyContainer';
import { TermsAndCondtions } from './TermsAndCondtions';

const LoadPayments = lazyView(() => import('@/payments/parts/LoadPayments'));

/** A constant element, so that React skips the navigator when its container renders again. */
const mainNavigator = <MainNavigator />;

/** A banner at the top covers the status bar's inset, so the screens below it start without one. */
function useInsetsBelow(hasBanner: boolean) {
  const insets = useSafeAreaInsets();
  const isMoved = hasBanner && insets.top > 0;
  return useMemo(() => (isMoved ? { ...insets, top: 0 } : insets), [insets, isMoved]);
}

function useScreenTable() {
  const settings = useAppSelector(setupSelector.getSettings);
  const isPaymentOnly = useAppSelector(setupSelector.isPaymentOnly);
  return useMemo(() => createScreenTable(settings, isPaymentOnly), [settings, isPaymentOnly]);
}

/** Waits until the requests for settings and terms have ended, successful or not: the shell depends on them. */
export function MainNavigatorContainer({ survey }: { survey?: Survey }) {
  const isSetupCompleted = useAppSelector(setupSelector.getIsSetupCompleted);
  const isFetchingTerms = useAppSelector(termsAndConditionsSelector.isFetchingTermsAndConditions);
  const hasPayments = useAppSelector(setupSelector.isPayment2_0);
  const screens = useScreenTable();
  const [hasBanner, setHasBanner] = useState(false);
  const insets = useInsetsBelow(hasBanner);
  const [screenChanges, countScreenChange] = useReducer((count: number) => count + 1, 0);
  const onScreenChange = useCallback(({ routes: [menu] }: NavigationState) => {
    countScreenChange();
    // A tapped notification may open its screen beneath the menu, or an account's screen over it.
    navigation.navigateWithAction({ ...DrawerActions.closeDrawer(), target: menu?.state?.key });
  }, []);

  if (!isSetupCompleted || isFetchingTerms)
    return <LoadingPlaceholder>{() => <StartLoader />}</LoadingPlaceholder>;
  return (
    <View style={styles.fill}>
      <SurveyContainer survey={survey} screenChanges={screenChanges} onBannerChange={setHasBanner} />
      <SafeAreaInsetsContext value={insets}>
        <ShellContainer table={screens} isSignedIn onScreenChange={onScreenChange}>
          {mainNavigator}
        </ShellContainer>
      </SafeAreaInsetsContext>
      <NotificationTaps />
      <NetInfoContainer />
      <AppStateContainer />
      <Deferred>
        {() => (
          <>
            <TermsAndCondtions />
            {hasPayments && <LoadPayments />}
          </>
        )}
      </Deferred>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
