import React from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { message: string; style?: StyleProp<ViewStyle> };

/** Takes the place of an empty list. */
export const EmptyBackgroundWithMessage = ({ message, style }: Props) => (
  <View style={[styles.container, style]}>
    <Text style={styles.message}>{message}</Text>
  </View>
);

const styles = createThemedStyles({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: '15%',
    backgroundColor: appStyles.theme.background,
  },
  message: {
    ...appStyles.text.screenTitle,
    textAlign: 'center',
    color: appStyles.theme.text2,
  },
});
