import { Text, View } from 'react-native';
import { string } from '@core/utils/string';
import { appStyles, createThemedStyles } from '@/theme';
import { ArrowBtn } from './ArrowBtn';

export type Kind = 'heat' | 'cool';

type Props = {
  kind: Kind;
  value?: number;
  onStep: (kind: Kind, by: 1 | -1) => void;
  /** Both setpoints are shown side by side. */
  isNarrow: boolean;
  /** The corner with the triangle, which has another shade. */
  corner: 'upperLeft' | 'lowerRight';
};

function getColors(kind: Kind): { rectangle: string; triangle: string } {
  const { isDefault, getAccent, getAccentDark25, getPrimary, ...theme } = appStyles.theme;
  if (kind === 'heat')
    return isDefault()
      ? { rectangle: getAccentDark25(), triangle: getAccent() }
      : { rectangle: theme.getHeat(), triangle: theme.getHeatLight75() };
  return isDefault()
    ? { rectangle: appStyles.color.primaryBright, triangle: getPrimary() }
    : { rectangle: theme.getCoolLight75(), triangle: theme.getCool() };
}

export function TempController({ kind, value, onStep, isNarrow, corner }: Props) {
  const { rectangle, triangle } = getColors(kind);
  const title = string.capitalizeFirstLetter(kind);
  return (
    <View style={[styles.area, { backgroundColor: rectangle }]}>
      <View
        style={[
          styles.triangle,
          corner === 'upperLeft' ? styles.upperLeft : styles.lowerRight,
          corner === 'upperLeft' ? { borderTopColor: triangle } : { borderBottomColor: triangle },
        ]}
      />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <ArrowBtn isUp label={`${title} warmer`} onStep={() => onStep(kind, 1)} />
      <Text aria-live="polite" style={[styles.value, isNarrow && styles.narrow]}>
        {value}°
      </Text>
      <ArrowBtn isUp={false} label={`${title} cooler`} onStep={() => onStep(kind, -1)} />
    </View>
  );
}

const { dimension, font, text } = appStyles;
const TRIANGLE_WIDTH = 0.4 * dimension.fullWidth;
const TRIANGLE_HEIGHT = 0.5 * dimension.fullHeight;

// The triangle is a view without a size: one coloured border beside a transparent one.
const styles = createThemedStyles({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  triangle: { position: 'absolute', width: 0, height: 0, borderColor: 'transparent' },
  upperLeft: { top: 0, left: 0, borderTopWidth: TRIANGLE_HEIGHT, borderRightWidth: TRIANGLE_WIDTH },
  lowerRight: { bottom: 0, right: 0, borderBottomWidth: TRIANGLE_HEIGHT, borderLeftWidth: TRIANGLE_WIDTH },
  title: { ...text.screenTitle, color: 'white', marginBottom: appStyles.space.l },
  value: {
    ...text.amount,
    fontSize: font.size.xxxxl,
    lineHeight: 1.2 * font.size.xxxxl,
    color: 'white',
    fontVariant: ['tabular-nums'],
  },
  narrow: { fontSize: font.size.xxxl },
});
