import React from 'react';
import { Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { color?: string; hasText?: boolean; text?: string; onPress?: () => void };

/** With larger text than this, "Back" doesn't fit beside the arrow. */
const LARGEST = 1.7;
const ARROW_SIZE = appStyles.getHeaderHeightWithoutStatusBar() / 2;

/** Without an `onPress` it goes back one screen. */
export function HeaderBackButton({ color, hasText, text = 'Back', onPress }: Props) {
  const navigation = useNavigation();
  const tint = color ?? appStyles.theme.getPrimaryDark25();
  return (
    <Touchable
      testID="headerBack"
      accessibilityLabel={text}
      hitSlop={appStyles.size.hitSlop}
      onPress={onPress ?? (() => navigation.goBack())}
      style={styles.button}
    >
      <Icon name="chevron-back" size={ARROW_SIZE} color={tint} />
      {hasText && (
        <Text maxFontSizeMultiplier={LARGEST} style={[styles.text, { color: tint }]}>
          {text}
        </Text>
      )}
    </Touchable>
  );
}

const styles = createThemedStyles({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: appStyles.touchTarget,
    minHeight: appStyles.touchTarget,
  },
  text: appStyles.text.rowTitle,
});
