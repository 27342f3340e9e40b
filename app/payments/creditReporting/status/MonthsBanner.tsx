import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { Hands } from '../../home/summary/Hands';
import { getLookBackBackground, getLookBackColor, getReportedColor } from '../colors';

type Totals = { totalLCMonths: number; totalLookBackMonths: number };

function getSummary({ totalLCMonths, totalLookBackMonths }: Totals) {
  if (totalLCMonths && totalLookBackMonths) return 'We’ve reported recent and historical payments';
  if (totalLookBackMonths) return 'We’ve reported your historical payments';
  if (totalLCMonths) return 'We’ve reported your recent payments';
  return "You're all set up with credit reporting";
}

const pluralise = (count: number) => (count > 1 ? 's' : '');

/** How many months were reported. */
export function MonthsBanner(totals: Totals) {
  const { totalLCMonths, totalLookBackMonths } = totals;
  const { isDefault, getAccentLight15, getPrimaryLight15 } = appStyles.theme;
  const isLookBackAlone = !totalLCMonths && totalLookBackMonths > 0;
  const usual = isDefault() ? getAccentLight15() : getPrimaryLight15();
  const isSmall = totalLCMonths > 0 && totalLookBackMonths > 0;
  const ending = pluralise(totalLCMonths);
  return (
    <View style={[styles.band, { backgroundColor: isLookBackAlone ? getLookBackBackground() : usual }]}>
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          Success!
        </Text>
        <Text style={styles.text}>{getSummary(totals)}</Text>
      </View>
      <View style={styles.counters}>
        {totalLCMonths > 0 && (
          <Counter
            count={totalLCMonths}
            color={getReportedColor()}
            isSmall={isSmall}
            caption={`Month${ending} of Payment${ending}`}
          />
        )}
        {totalLookBackMonths > 0 && (
          <Counter
            count={totalLookBackMonths}
            color={getLookBackColor()}
            isSmall={isSmall}
            caption={`Lookback Payment${pluralise(totalLookBackMonths)}`}
          />
        )}
        {!totalLCMonths && !totalLookBackMonths && <Hands />}
      </View>
    </View>
  );
}

type CounterProps = { count: number; color: string; isSmall: boolean; caption: string };

function Counter({ count, color, isSmall, caption }: CounterProps) {
  const side = (isSmall ? 0.18 : 0.27) * appStyles.dimension.fullWidth;
  const disc = { width: side, height: side, borderRadius: side / 2, backgroundColor: color };
  const size = (isSmall ? 1 : 1.2) * appStyles.font.size.xxl;
  return (
    <View style={[styles.counter, { width: fontScale * (side + space.s) }]}>
      <View style={[styles.disc, disc]}>
        <Text
          style={[
            styles.count,
            { color: appStyles.readableOn(color), fontSize: size, lineHeight: 1.2 * size },
          ]}
        >
          {count}
        </Text>
      </View>
      <Text style={styles.caption}>{caption}</Text>
    </View>
  );
}

const { dimension, fontScale, space, text } = appStyles;
const styles = createThemedStyles({
  band: { ...appStyles.splitRow, gap: space.s, padding: space.l, paddingRight: space.m },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 0.4 * fontScale * dimension.fullWidth, gap: space.xs },
  counters: { flexDirection: 'row', gap: space.s },
  title: { ...text.screenTitle, ...text.strong },
  text: { ...text.body, ...text.strong },
  counter: { alignItems: 'center', gap: space.xs },
  disc: { alignItems: 'center', justifyContent: 'center' },
  count: text.amount,
  caption: { ...text.tag, textAlign: 'center' },
});
