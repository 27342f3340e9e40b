import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { EndSpace } from '@core/views/lists/EndSpace';
import { Drawing } from '@core/views/pictures/Drawing';
import { WebPage } from '@core/views/pages/WebPage';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { appStyles, createThemedStyles } from '@/theme';
import { lookBackVideoUrl } from '@/vocabulary/appConstants';
import { getIsInLookBack, getLevelCreditOptedIn } from '../rules/creditReporting';
import { usePayments } from '../state/usePaymentContext';
import { getLookBackBackground, getLookBackColor } from './colors';
import { LookBackPrice } from './lookBack/LookBackPrice';
import { Benefits } from './promos/Benefits';
import { PromoBanner } from './promos/PromoBanner';

const benefits = [
  {
    title: "Add rent payments you've already made",
    text: 'which can help you get a jumpstart on building credit without adding new debt',
  },
  { title: 'Add up to 24 months', text: 'of eligible rent payments' },
];

/** Advertises the look-back: the reporting of past payments. */
export default function LookBack() {
  const config = usePayments(({ creditReportingConfig }) => creditReportingConfig);

  const isBought = getIsInLookBack(config);

  /** Residents who haven't signed up for credit reporting do so first. */
  function open() {
    if (isBought) navigation.navigate('LevelCreditReporting');
    else if (getLevelCreditOptedIn(config)) navigation.navigate('LookBackPurchase', {});
    else navigation.navigate('OptIn', { redirectScreen: 'LookBackPurchase' });
  }
  return (
    <ScrollView style={styles.screen}>
      <PromoBanner buttonText={isBought ? 'View Status' : 'Purchase'} onPress={open}>
        <LookBackPrice />
        <Text style={styles.once}>one-time payment</Text>
      </PromoBanner>
      <Benefits
        benefits={benefits}
        checkColor={getLookBackColor()}
        backgroundColor={getLookBackBackground()}
      />
      <View style={styles.texts}>
        <Item title="Make past payments count too!">
          With <Text style={styles.name}>Lookback</Text> you can add past payments you have already made
          within <Text style={styles.name}>Tolva*</Text> to count toward your collective credit score.
        </Item>
        <Item title="Build credit without debt">
          Get a jumpstart on building credit by adding the rent payments you have already made. These past
          payments will be reported to 2 of the top 3 credit bureaus, which provide some of the information
          creditors and lenders use to help them make important lending decisions.
        </Item>
        <Item title="How can rental credit reporting help to boost your credit score?">
          On average, residents who enrolled in the rental credit reporting program saw their scores increase
          by as much as 20 points in just two months, and 50 points after two years. Residents with
          lower-than-average credit scores have seen even faster results.
        </Item>
        <ScoreGraph />
        <Text style={styles.promise}>
          Lookback can help move you toward your goals faster by adding months or years of payments you have
          already made through Tolva*.
        </Text>
      </View>
      <View style={[styles.film, { backgroundColor: getLookBackBackground() }]}>
        {!!lookBackVideoUrl && (
          <View style={styles.video}>
            <WebPage
              title="What is Rental Credit Reporting"
              source={{ address: lookBackVideoUrl }}
              loading={<JumpingDots />}
            />
          </View>
        )}
        <View style={styles.texts}>
          <Item title="What is Rental Credit Reporting">
            Rental Credit Reporting is the reporting of your monthly, rent-related payments to the credit
            bureaus in order to help boost your credit score.
          </Item>
          {!!lookBackVideoUrl && (
            <Text style={styles.text}>
              Watch this video to learn how the program works and how easy it is to sign up.
            </Text>
          )}
        </View>
      </View>
      <View style={styles.texts}>
        <Item title="Get a leg up on future plans">
          Having a positive credit history and a high credit score has many benefits including the opportunity
          to get loans with lower interest rates, higher chances of getting approved for a car or home loan,
          and an easier time in getting rental housing.
        </Item>
        <Text style={styles.small}>
          * Payments must have been made through the Tolva or Domivo platforms to be eligible
        </Text>
      </View>
      <EndSpace />
    </ScrollView>
  );
}

const Item = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.item}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.text}>{children}</Text>
  </View>
);

/** A rising credit score. */
const ScoreGraph = () => (
  <Drawing
    width={0.84 * appStyles.dimension.fullWidth}
    plane={[320, 190]}
    shapes={[
      { d: 'M20 20V170H304', stroke: appStyles.theme.getLine1(), strokeWidth: 2 },
      {
        d: 'M20 170V148C90 140 120 118 168 104S250 60 300 34V170Z',
        fill: appStyles.theme.getAccentLight15(),
      },
      {
        d: 'M20 148C90 140 120 118 168 104S250 60 300 34',
        stroke: appStyles.theme.getAccent(),
        strokeWidth: 5,
      },
    ]}
    style={styles.graph}
  />
);

const { color, dimension, font, space, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: { backgroundColor: color.screenBg },
  once: text.label,
  texts: { padding: space.l, gap: space.l },
  item: { gap: space.xs },
  title: text.sectionTitle,
  text: text.body,
  name: { fontFamily: font.type.medium },
  graph: { alignSelf: 'center' },
  promise: { ...text.lead, fontFamily: font.type.medium, color: theme.primaryText },
  film: { paddingTop: space.l },
  video: { height: dimension.fullWidth / 2.05 },
  small: text.caption,
});
