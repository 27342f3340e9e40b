import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { GoBtn, LearnMoreBtn } from '../../parts/AdButtons';
import { AdStrip } from '../../parts/AdStrip';
import { AdCard } from './AdCard';
import type { AdType } from './adTypes';

const optedIn = { above: 'Your payments reported', below: 'Check them out!' };
const optedOut = { above: 'Report Your Payments ', below: 'Change Your Score ' };

type Props = {
  type: AdType;
  /** The background colour above a strip. */
  accentColor?: string;
  onAdPress?: () => void;
  onLookBackPress?: () => void;
};

/** Advertises credit reporting or the look-back. */
export function CreditReportingAd({ type, accentColor, onAdPress, onLookBackPress }: Props) {
  const { getAccent, getAccentLight15, getError, getPrimary, getPrimaryLight15, isDefault } = appStyles.theme;
  switch (type) {
    case 'noContent':
      return null;
    case 'compactOptedIn':
    case 'compactOptedOut': {
      const { above, below } = type === 'compactOptedIn' ? optedIn : optedOut;
      return (
        <AdStrip accentColor={accentColor} onPress={onAdPress} button={<GoBtn big />}>
          <Text style={styles.small}>{above}</Text>
          <Text style={styles.large}>{below}</Text>
        </AdStrip>
      );
    }
    case 'compactLookback':
      return (
        <AdStrip accentColor={accentColor} onPress={onLookBackPress} button={<LearnMoreBtn />}>
          <Text style={styles.large}>Include Past Payments</Text>
          <Text style={styles.small}>In Your Credit Score</Text>
        </AdStrip>
      );
    case 'fullOptedIn':
      return (
        <AdCard
          {...optedIn}
          colors={isDefault() ? [getAccentLight15(), getAccent()] : [getPrimaryLight15(), getPrimary()]}
          onPress={onAdPress}
          button={<GoBtn />}
        />
      );
    case 'fullOptedOut':
      return (
        <AdCard
          {...optedOut}
          colors={[getPrimaryLight15(), isDefault() ? getError() : getPrimary()]}
          onPress={onAdPress}
          button={<GoBtn />}
        />
      );
    case 'fullLookback':
      return (
        <AdCard
          above="Count Past Payments"
          below="Toward Your Credit Score"
          colors={[getAccentLight15(), getPrimary()]}
          onPress={onLookBackPress}
          button={<LearnMoreBtn />}
        />
      );
    default:
      return <AdStrip accentColor={accentColor} />;
  }
}

const { text } = appStyles;
const styles = createThemedStyles({ small: text.body, large: text.sectionTitle });
