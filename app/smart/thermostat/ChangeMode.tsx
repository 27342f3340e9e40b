/*
 * Lets the user look through the given modes and reports one only when "Done" is pressed. The
 * choice is local state laid over the `systemMode` prop, so a press on a row changes nothing
 * outside. The entry that matches the choice goes to `Definition`, which holds on to the previous
 * entry until its text has faded out.
 */
import { useEffect, useState } from 'react';
import { Animated, ScrollView, Text, View } from 'react-native';
import { useHeaderHeight } from '@react-navigation/elements';
import { Touchable } from '@core/views/buttons/Touchable';
import { glide } from '@core/views/phone/motion';
import { appStyles, createThemedStyles } from '@/theme';
import { ConfirmBtn } from '../parts/ConfirmBtn';
import type { Mode } from './modes';

type Props = { modes: readonly Mode[]; systemMode: string; onDone: (mode: string) => void };

/**
 * The list of modes, with an explanation of the selected one above it. None is selected when the device has an unknown
 * mode. Until the first press, the selection follows changes that others make.
 */
export function ChangeMode({ modes, systemMode, onDone }: Props) {
  // The state is undefined until a press, and the default then supplies the current prop. "Done"
  // without a press therefore hands back `systemMode` itself, even when no entry matches it.
  const [selected = systemMode, setSelected] = useState<string>();
  const paddingTop = useHeaderHeight();
  return (
    <View style={[styles.screen, { paddingTop }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Definition mode={modes.find(({ mode }) => mode === selected)} />
        <View role="radiogroup">
          {modes.map(({ mode, name }, index) => (
            <Touchable
              key={mode}
              role="radio"
              aria-checked={mode === selected}
              accessibilityLabel={name}
              highlight={appStyles.darken('white', 10)}
              onPress={() => setSelected(mode)}
              style={[styles.item, index % 2 === 0 && styles.even, mode === selected && getSelectedStyle()]}
            >
              <Text style={[styles.name, mode === selected && styles.selectedName]}>{name}</Text>
            </Touchable>
          ))}
        </View>
      </ScrollView>
      <ConfirmBtn
        text="Done"
        backgroundColor={appStyles.setAlpha(appStyles.theme.getPrimary(), 0.05)}
        onPress={() => onDone(selected)}
      />
    </View>
  );
}

/** Fades from one explanation to the next. */
function Definition({ mode }: { mode: Mode | undefined }) {
  const [shown, setShown] = useState(mode);
  const [opacity] = useState(() => new Animated.Value(0));
  // A new `mode` first fades the old text out in 150 ms; `setShown` then makes both equal, and the
  // effect runs again to fade in over 700 ms. Another press during the fade-out stops it with
  // `finished` false, so the skipped mode is never shown. Entries are compared by reference, so
  // `modes` must keep the same objects between renders.
  useEffect(() => {
    const isFirst = shown === mode;
    const fading = isFirst ? glide(opacity, 1, { duration: 700 }) : glide(opacity, 0, { duration: 150 });
    fading.start(({ finished }) => {
      if (finished && !isFirst) setShown(mode);
    });
    return () => fading.stop();
  }, [mode, shown, opacity]);
  return (
    <Animated.View aria-live="polite" style={[styles.definition, { opacity }]}>
      <Text role="heading" style={styles.title}>
        {shown?.name}
      </Text>
      <Text style={styles.text}>{shown?.text}</Text>
    </Animated.View>
  );
}

function getSelectedStyle() {
  // The methods are called detached from `theme`, so they must not depend on `this`.
  const { isDefault, getAccent, getPrimary } = appStyles.theme;
  return { backgroundColor: appStyles.setAlpha(isDefault() ? getAccent() : getPrimary(), 0.5) };
}

const { color, dimension, text, theme } = appStyles;
/**
 * Computed once, when the module loads. With a height of 800 this is 336, which gives a gap of 28
 * and rows at least 84 high.
 */
const TOP_SECTION_HEIGHT = 0.42 * dimension.fullHeight;
const PADDING_HORIZONTAL = 0.1 * dimension.fullWidth;

const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  content: { flexGrow: 1 },
  definition: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: TOP_SECTION_HEIGHT / 12,
    paddingBottom: appStyles.space.l,
    paddingHorizontal: PADDING_HORIZONTAL,
  },
  title: text.amount,
  text: text.body,
  item: {
    minHeight: Math.max(appStyles.touchTarget, TOP_SECTION_HEIGHT / 4),
    justifyContent: 'center',
    paddingHorizontal: PADDING_HORIZONTAL,
  },
  even: { backgroundColor: theme.background },
  name: { ...text.rowTitle, color: theme.text2 },
  selectedName: { ...text.strong, color: theme.primaryDark25 },
});
