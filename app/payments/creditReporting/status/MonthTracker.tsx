import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { countMonths } from '../../rules/creditReporting';
import { getLookBackColor, getReportedColor } from '../colors';
import type { CreditReportingDetails } from './Details';
import type { ReportedMonths } from './useReportedMonths';

const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

type HomeProps = { address: CreditReportingDetails['address']; onViewDetails: () => void };

/** Which months of rent were reported, year by year, and for which home. */
export function MonthTracker({ reported, lookBack, ...home }: ReportedMonths & HomeProps) {
  const years = Object.keys({ ...lookBack, ...reported }).sort();
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Home {...home} />
        <View style={styles.legend}>
          {countMonths(lookBack) > 0 && <LegendEntry text="lookback reported" color={getLookBackColor()} />}
          <LegendEntry text="month reported" color={getReportedColor()} />
        </View>
      </View>
      <View style={styles.letters} aria-hidden>
        {months.map((month) => (
          <Text key={month} maxFontSizeMultiplier={1.2} style={[styles.cell, styles.letter]}>
            {month[0]}
          </Text>
        ))}
        <View style={styles.end} />
      </View>
      {years.map((year) => (
        <Year key={year} year={year} reported={reported[year]} lookBack={lookBack?.[year]} />
      ))}
    </View>
  );
}

const Home = ({ address: home = {}, onViewDetails }: HomeProps) => {
  const { address, city, state, postalCode } = home;
  const region = [state, postalCode].filter(Boolean).join(' ');
  return (
    <View style={styles.home}>
      <View style={styles.ring}>
        <Icon name="home-outline" size={18} color={appStyles.theme.getPrimaryText()} />
      </View>
      <View style={styles.address}>
        <Text style={styles.street}>{address}</Text>
        <Text style={styles.small}>{[city, region].filter(Boolean).join(', ')}</Text>
        <UnderlinedTextButton text="view my details" onPress={onViewDetails} textStyle={styles.link} />
      </View>
    </View>
  );
};

const LegendEntry = ({ text: name, color }: { text: string; color: string }) => (
  <View style={styles.entry}>
    <Text style={styles.name}>{name}</Text>
    <Icon name="checkmark-circle" size={CHECK} color={color} />
  </View>
);

type YearProps = { year: string; reported?: readonly boolean[]; lookBack?: readonly boolean[] };

const Year = ({ year, reported = [], lookBack = [] }: YearProps) => {
  const marked = months.filter((_, month) => reported[month] || lookBack[month]);
  return (
    <View
      accessible
      role="img"
      aria-label={`${year}: ${marked.join(', ') || 'nothing'} reported`}
      style={styles.year}
    >
      {months.map((month, index) => (
        <View key={month} style={styles.cell}>
          {reported[index] || lookBack[index] ? (
            <Icon
              name="checkmark-circle"
              size={CHECK}
              color={reported[index] ? getReportedColor() : getLookBackColor()}
            />
          ) : (
            <View style={styles.dot} />
          )}
        </View>
      ))}
      <Text maxFontSizeMultiplier={1.2} style={[styles.end, styles.number]}>
        {year}
      </Text>
    </View>
  );
};

const { color, dimension, fontScale, radius, space, text, theme } = appStyles;
const WIDTH = dimension.fullWidth;
const CHECK = 0.045 * WIDTH;
const DOT = 0.0187 * WIDTH;
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  paddingHorizontal: space.s,
} as const;
const styles = createThemedStyles({
  card: {
    ...appStyles.shadowStyle,
    alignSelf: 'center',
    width: 0.9 * WIDTH,
    paddingVertical: space.m,
    borderRadius: radius.m,
    backgroundColor: color.screenBg,
  },
  top: {
    ...appStyles.splitRow,
    alignItems: 'flex-start',
    gap: space.s,
    paddingHorizontal: space.m,
    paddingBottom: space.m,
  },
  home: {
    flexDirection: 'row',
    gap: space.s,
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0.4 * fontScale * WIDTH,
  },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderWidth: 2,
    borderColor: theme.accent,
    borderRadius: 18,
  },
  address: { flex: 1 },
  street: { ...text.small, ...text.strong },
  small: text.small,
  link: text.small,
  legend: { gap: space.xs },
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space.xs },
  name: { ...text.caption, lineHeight: undefined },
  letters: row,
  letter: { ...text.tag, textAlign: 'center' },
  year: { ...row, marginTop: space.xs, paddingVertical: space.s, backgroundColor: theme.background },
  cell: { alignItems: 'center', width: 0.055 * WIDTH },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: theme.line1 },
  end: { width: 0.11 * WIDTH },
  number: { ...text.tag, ...text.strong, textAlign: 'right' },
});
