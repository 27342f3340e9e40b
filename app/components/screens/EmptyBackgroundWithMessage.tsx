import React, { type ReactNode } from 'react';
import { Text, View, type Role, type StyleProp, type ViewStyle } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  message: string;
  style?: StyleProp<ViewStyle>;
  role?: Role;
  /** What the resident can do about it. */
  children?: ReactNode;
};

/** Takes the place of an empty list. */
export const EmptyBackgroundWithMessage = ({ message, style, role, children }: Props) => (
  <View role={role} style={[styles.container, style]}>
    <Text style={styles.message}>{message}</Text>
    {children}
  </View>
);

const styles = createThemedStyles({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: appStyles.space.l,
    padding: '15%',
    backgroundColor: appStyles.theme.background,
  },
  message: {
    ...appStyles.text.screenTitle,
    textAlign: 'center',
    color: appStyles.theme.text2,
  },
});
