import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import type { CreditReportingConfig } from '@core/api/types';
import { EndSpace } from '@core/views/lists/EndSpace';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { CreditReportingPaymentAd } from '../../home/adverts/CreditReportingPaymentAd';
import { countMonths, getHasPurchasedLookBack, getLevelCreditOptedIn } from '../../rules/creditReporting';
import { usePaymentContext } from '../../state/usePaymentContext';
import { adTypes } from '../adverts/adTypes';
import { Note } from '../Note';
import { DeactivateLink } from './DeactivateLink';
import { Details } from './Details';
import { MonthsBanner } from './MonthsBanner';
import { MonthTracker } from './MonthTracker';
import { ReactivationBanner } from './ReactivationBanner';
import { type ReportedMonths, useReportedMonths } from './useReportedMonths';

/** The status of residents who have signed up, including those who have left since. */
export function OptedIn({ config }: { config: CreditReportingConfig }) {
  const { levelCreditOptOut, creditReportingReactivate } = usePaymentContext();
  const [optOut] = useServerAction(levelCreditOptOut);
  const [reactivate] = useServerAction(creditReportingReactivate);
  const [isDetailsVisible, setDetailsVisible] = useState(false);
  const hasPurchasedLookBack = getHasPurchasedLookBack(config);
  const months = useReportedMonths(hasPurchasedLookBack);
  const isActive = getLevelCreditOptedIn(config);
  const { creditReportingDetails: details = {}, purchaseDetails = {} } = config;
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {!isActive && <ReactivationBanner onReactivate={reactivate} />}
      <View style={!months.data && styles.waiting}>
        <WhenLoaded answer={months} failure="Your reported months could not be loaded.">
          {(known) => (
            <View style={styles.months}>
              {isActive && <Progress {...known} />}
              <MonthTracker
                {...known}
                address={details.address}
                onViewDetails={() => setDetailsVisible(true)}
              />
            </View>
          )}
        </WhenLoaded>
      </View>
      {isActive ? (
        <>
          <View style={styles.texts}>
            <Note
              title="You are opted into credit reporting with Tolva and LevelCredit."
              text="This means that LevelCredit will report your payments to Equifax and TransUnion."
            />
          </View>
          {config.lookBackEligible && <CreditReportingPaymentAd type={adTypes.FULL_LOOKBACK} />}
          {hasPurchasedLookBack && months.data?.lookBack && countMonths(months.data.lookBack) === 0 && (
            <View style={styles.texts}>
              <Note
                title="You are enrolled in Lookback."
                text="We are currently processing your eligible historical payments to report to LevelCredit. LevelCredit will report those payments to Equifax and TransUnion."
              />
            </View>
          )}
          <DeactivateLink onDeactivate={optOut} />
        </>
      ) : (
        <>
          <NotReporting />
          <UnderlinedTextButton
            text="Reactivate Credit Reporting"
            onPress={reactivate}
            containerStyle={styles.link}
          />
        </>
      )}
      <Text style={styles.small}>
        *After 3 months of no payments you will automatically be opted out of credit reporting.
      </Text>
      <Details
        info={details}
        receiptDetails={purchaseDetails}
        isVisible={isDetailsVisible}
        onClose={() => setDetailsVisible(false)}
      />
      <EndSpace />
    </ScrollView>
  );
}

function Progress({ reported, lookBack }: ReportedMonths) {
  const count = countMonths(reported);
  return (
    <>
      <MonthsBanner totalLCMonths={count} totalLookBackMonths={countMonths(lookBack)} />
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {count > 0 ? 'Check out your progress' : 'Check back to see your progress'}
        </Text>
        <Text style={styles.text}>
          {count > 0
            ? 'LevelCredit has reported your Tolva payments. Each month reported is recorded in the chart below.'
            : "We'll report your next Tolva payment to LevelCredit & keep track of every reported payment below"}
        </Text>
      </View>
    </>
  );
}

const NotReporting = () => (
  <View style={styles.warning}>
    <Text style={styles.strong}>
      You are <Text style={styles.not}>NOT</Text> reporting your payments with LevelCredit.
    </Text>
    <Text style={styles.text}>
      This means that LevelCredit <Text style={styles.strong}>WILL NOT</Text> report your payments to Equifax
      and TransUnion.
    </Text>
  </View>
);

const { color, dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: { backgroundColor: color.screenBg },
  content: { paddingBottom: space.xl, gap: space.l },
  waiting: { minHeight: 0.4 * dimension.fullHeight },
  months: { gap: space.l },
  texts: { paddingHorizontal: space.l, gap: space.xs },
  title: text.sectionTitle,
  strong: { ...text.body, ...text.strong },
  text: text.body,
  warning: { padding: space.l, gap: space.s, backgroundColor: color.light_gold },
  not: { color: theme.errorText },
  link: { alignSelf: 'center', marginHorizontal: space.l },
  small: { ...text.small, paddingHorizontal: space.l, textAlign: 'center' },
});
