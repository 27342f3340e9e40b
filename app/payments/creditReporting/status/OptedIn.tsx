import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { EndSpace } from '@core/views/lists/EndSpace';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { CreditReportingPaymentAd } from '../../home/adverts/CreditReportingPaymentAd';
import type { MonthGrid } from '../../rules/creditReporting';
import { adTypes } from '../adverts/adTypes';
import { Note } from '../Note';
import { DeactivateLink } from './DeactivateLink';
import { Details, type CreditReportingDetails } from './Details';
import { MonthTracker } from './MonthTracker';
import type { LookBackPurchaseDetails } from './PurchaseDetails';
import { ReactivationBanner } from './ReactivationBanner';
import { MonthsBanner } from './MonthsBanner';

type Props = {
  isActive: boolean;
  reportedLCData: MonthGrid;
  lookBackData: MonthGrid;
  totalLCMonths: number;
  totalLookBackMonths: number;
  hasPurchasedLookBack: boolean;
  lookBackEligible: boolean;
  lookbackPurchaseDetails: LookBackPurchaseDetails;
  creditReportingDetails: CreditReportingDetails;
  creditReportingOptOut: () => void;
  creditReportingReactivate: () => void;
};

/** The status of residents who have signed up, including those who have left since. */
export function OptedIn(props: Props) {
  const { isActive, totalLCMonths, totalLookBackMonths, creditReportingDetails: details } = props;
  const [isDetailsVisible, setDetailsVisible] = useState(false);
  const months = (
    <MonthTracker
      reportedLCData={props.reportedLCData}
      lookBackData={props.lookBackData}
      hasLookBackData={totalLookBackMonths > 0}
      addressInfo={details.address}
      onViewDetails={setDetailsVisible}
    />
  );
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {isActive ? (
        <>
          <MonthsBanner totalLCMonths={totalLCMonths} totalLookBackMonths={totalLookBackMonths} />
          <Progress hasReported={totalLCMonths > 0} />
          {months}
          <View style={styles.texts}>
            <Note
              title="You are opted into credit reporting with Tolva and LevelCredit."
              text="This means that LevelCredit will report your payments to Equifax and TransUnion."
            />
          </View>
          {props.lookBackEligible && <CreditReportingPaymentAd type={adTypes.FULL_LOOKBACK} />}
          {props.hasPurchasedLookBack && totalLookBackMonths === 0 && (
            <View style={styles.texts}>
              <Note
                title="You are enrolled in Lookback."
                text="We are currently processing your eligible historical payments to report to LevelCredit. LevelCredit will report those payments to Equifax and TransUnion."
              />
            </View>
          )}
          <DeactivateLink onDeactivate={props.creditReportingOptOut} />
        </>
      ) : (
        <>
          <ReactivationBanner onReactivate={props.creditReportingReactivate} />
          {months}
          <NotReporting />
          <UnderlinedTextButton
            text="Reactivate Credit Reporting"
            onPress={props.creditReportingReactivate}
            containerStyle={styles.link}
          />
        </>
      )}
      <Text style={styles.small}>
        *After 3 months of no payments you will automatically be opted out of credit reporting.
      </Text>
      <Details
        info={details}
        receiptDetails={props.lookbackPurchaseDetails}
        isVisible={isDetailsVisible}
        onClose={() => setDetailsVisible(false)}
      />
      <EndSpace />
    </ScrollView>
  );
}

const Progress = ({ hasReported }: { hasReported: boolean }) => (
  <View style={styles.texts}>
    <Text role="heading" style={styles.title}>
      {hasReported ? 'Check out your progress' : 'Check back to see your progress'}
    </Text>
    <Text style={styles.text}>
      {hasReported
        ? 'LevelCredit has reported your Tolva payments. Each month reported is recorded in the chart below.'
        : "We'll report your next Tolva payment to LevelCredit & keep track of every reported payment below"}
    </Text>
  </View>
);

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

const { color, space, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: { backgroundColor: color.screenBg },
  content: { paddingBottom: space.xl, gap: space.l },
  texts: { paddingHorizontal: space.l, gap: space.xs },
  title: text.sectionTitle,
  strong: { ...text.body, ...text.strong },
  text: text.body,
  warning: { padding: space.l, gap: space.s, backgroundColor: color.light_gold },
  not: { color: theme.errorText },
  link: { alignSelf: 'center' },
  small: { ...text.small, paddingHorizontal: space.l, textAlign: 'center' },
});
