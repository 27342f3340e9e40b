import { Text, View } from 'react-native';
import { string } from '@core/utils/string';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';

export function SectionHeader({ title, isNew }: { title: string; isNew: boolean }) {
  const { getAccent, getAccentDark25, getPrimary, getPrimaryText } = appStyles.theme;
  return (
    <View style={styles.header}>
      <View style={[styles.start, { backgroundColor: isNew ? getAccent() : getPrimary() }]} />
      <Text role="heading" style={[styles.title, { color: isNew ? getAccentDark25() : getPrimaryText() }]}>
        {string.capitalizeFirstLetter(title)}
      </Text>
      <Line style={styles.rest} />
    </View>
  );
}

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    width: dimension.fullWidth,
    paddingVertical: space.m,
  },
  start: { width: 0.06 * dimension.fullWidth, height: 2 },
  title: { ...text.label, ...text.strong },
  rest: { flex: 1 },
});
