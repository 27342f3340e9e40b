import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppStateContainer } from '@/components/watchers/AppStateContainer';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { Later } from '@core/views/loading/Later';
import { lazyView } from '@core/views/loading/lazyView';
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

const LoadPayments = lazyView(() => import('@/payments/LoadPayments'));

/** A banner at the top takes the place behind the status bar: what stands below it starts at its own top. */
function useInsetsBelow(hasBanner: boolean) {
  const insets = useSafeAreaInsets();
  return useMemo(() => (hasBanner ? { ...insets, top: 0 } : insets), [insets, hasBanner]);
}

function useScreenTable() {
  const settings = useAppSelector(setupSelector.getSettings);
  const isPaymentOnly = useAppSelector(setupSelector.isPaymentOnly);
  return useMemo(() => createScreenTable(settings, isPaymentOnly), [settings, isPaymentOnly]);
}

/** Waits for the answers about settings and terms, good or bad: the shell is made of them. */
export function MainNavigatorContainer() {
  const isSetupCompleted = useAppSelector(setupSelector.getIsSetupCompleted);
  const isFetchingTerms = useAppSelector(termsAndConditionsSelector.isFetchingTermsAndConditions);
  const hasPayments = useAppSelector(setupSelector.isPayment2_0);
  const screens = useScreenTable();
  const [hasBanner, setHasBanner] = useState(false);
  const insets = useInsetsBelow(hasBanner);

  if (!isSetupCompleted || isFetchingTerms) return <Later>{() => <JumpingDots />}</Later>;
  return (
    <View style={styles.fill}>
      <Later>{() => <SurveyContainer onBannerChange={setHasBanner} />}</Later>
      <SafeAreaInsetsContext value={insets}>
        <ShellContainer table={screens} isSignedIn>
          <MainNavigator />
        </ShellContainer>
      </SafeAreaInsetsContext>
      <NotificationTaps />
      <Later>
        {() => (
          <>
            <AppStateContainer />
            <NetInfoContainer />
            <TermsAndCondtions />
            {hasPayments && <LoadPayments />}
          </>
        )}
      </Later>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
