import React from 'react';
import { useNavigation } from '@react-navigation/native';
import { ActionButton as CoreActionButton, type ActionButtonProps } from '@core/views/buttons/ActionButton';
import { appStyles, createThemedStyles } from '@/theme';

type Props = Pick<ActionButtonProps, 'actionButtonItems' | 'useHamburgerIcon' | 'onPress' | 'reachesEdge'>;

/** The screen's floating menu. Its last child, so that it lies over the rest. */
export function ActionButton(props: Props) {
  const navigation = useNavigation<ActionButtonProps['navigation']>();
  const { isDefault, getPrimary, getAccentDark25, getAccentLight50, getPrimaryLight15 } = appStyles.theme;
  return (
    <CoreActionButton
      {...props}
      navigation={navigation}
      buttonColor={getPrimary()}
      activeButtonColor={isDefault() ? getAccentDark25() : getPrimary()}
      backDropColor={isDefault() ? getAccentLight50() : appStyles.setAlpha(getPrimaryLight15(), 0.9)}
      buttonTextStyle={styles.text}
      actionImageStyle={styles.image}
      actionContainerStyle={styles.item}
    />
  );
}

const { text, theme } = appStyles;
const styles = createThemedStyles({
  text: { ...text.rowTitle, color: theme.primaryText },
  image: { tintColor: theme.primaryText },
  item: { borderWidth: 1, borderColor: theme.accent, backgroundColor: 'transparent' },
});
