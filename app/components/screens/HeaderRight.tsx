import React from 'react';
import { Text } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  text?: string;
  /** Shown in place of the text. */
  image?: React.ReactNode;
  onPress?: () => void;
  accessibilityLabel?: string;
};

/** The button at the right end of a screen's header. */
export const HeaderRight = ({ text, image, onPress, accessibilityLabel = text }: Props) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    hitSlop={appStyles.size.hitSlop}
    onPress={onPress}
    style={styles.button}
  >
    {image ?? <Text style={styles.text}>{text}</Text>}
  </Touchable>
);

const styles = createThemedStyles({
  button: {
    minWidth: appStyles.touchTarget,
    minHeight: appStyles.touchTarget,
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginRight: appStyles.space.m,
  },
  text: {
    ...appStyles.text.sectionTitle,
    color: appStyles.theme.primaryText,
  },
});
