import React from 'react';
import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { CONTAINER_HEIGHT } from './headerStyles';

type Props = React.PropsWithChildren<{
  primaryText?: string;
  secondaryText?: string;
  tertiaryText?: string;
  action?: () => void;
  testID?: string;
}>;

/** The top of a profile or detail screen: up to three lines of text, with `children` on their right. */
export function Header({ primaryText, secondaryText, tertiaryText, action, testID, children }: Props) {
  const content = (
    <>
      <View style={[styles.texts, !!children && styles.beside]}>
        <Text numberOfLines={appStyles.oneLine} style={styles.primary}>
          {primaryText}
        </Text>
        {!!secondaryText && <Text style={styles.secondary}>{secondaryText}</Text>}
        {!!tertiaryText && <Text style={styles.tertiary}>{tertiaryText}</Text>}
      </View>
      {!!children && <View style={styles.end}>{children}</View>}
    </>
  );
  if (!action)
    return (
      <View testID={testID} style={styles.container}>
        {content}
      </View>
    );
  return (
    <Touchable
      onPress={action}
      highlight={appStyles.darken(appStyles.color.screenBg)}
      testID={testID}
      style={styles.container}
    >
      {content}
    </Touchable>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: CONTAINER_HEIGHT,
    paddingHorizontal: appStyles.edge,
    paddingVertical: space.m,
    backgroundColor: 'white',
  },
  texts: { flex: 1 },
  beside: { flex: 65 },
  end: { flex: 35 },
  primary: text.screenTitle,
  secondary: { ...text.rowTitle, color: theme.text2 },
  tertiary: { ...text.label, marginTop: 0.2 * CONTAINER_HEIGHT },
});
