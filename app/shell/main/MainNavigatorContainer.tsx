import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { os } from '@core/platform/os';
import { clevertap } from '@core/utils/clevertap';
import { AppStateContainer } from '@core/views/AppStateContainer';
import { NetInfoContainer } from '@core/views/NetInfoContainer';
import { JumpingDots } from '@/components/JumpingDots';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { linkedAccountsAction } from '@/store/linkedAccounts/actions';
import { setupAction } from '@/store/setup/actions';
import { setupSelector } from '@/store/setup/selectors';
import { termsAndConditionsAction } from '@/store/termsAndConditions/actions';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { followLink, followOpeningLink } from '../navigation/followLink';
import { mainLinks } from '../navigation/links';
import { ShellContainer } from '../navigation/ShellContainer';
import { MainNavigator } from './MainNavigator';
import { NotificationTaps } from './NotificationTaps';
import { SurveyContainer } from './survey/SurveyContainer';
import { TermsAndCondtions } from './TermsAndCondtions';

function followOpeningLinks() {
  void followOpeningLink();
  if (os === 'ios')
    clevertap.getInitialUrl((link) => followLink(link, appMessages.failedToLaunchClevertapDeepLink));
}

/** Asks for what the signed-in shell is made of, and draws it when the settings and the terms have been answered. */
export function MainNavigatorContainer() {
  const dispatch = useAppDispatch();
  const isSetupCompleted = useAppSelector(setupSelector.getIsSetupCompleted);
  const isFetchingTerms = useAppSelector(termsAndConditionsSelector.isFetchingTermsAndConditions);

  useEffect(() => {
    dispatch(termsAndConditionsAction.fetchTermsAndConditions());
    dispatch(setupAction.setup());
    dispatch(linkedAccountsAction.fetchLinkedAccounts());
  }, [dispatch]);

  if (!isSetupCompleted || isFetchingTerms) return <JumpingDots />;
  return (
    <View style={styles.fill}>
      <SurveyContainer />
      <ShellContainer links={mainLinks} onReady={followOpeningLinks}>
        <MainNavigator />
      </ShellContainer>
      <NotificationTaps />
      <AppStateContainer />
      <NetInfoContainer />
      <TermsAndCondtions />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
