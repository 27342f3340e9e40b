import React from 'react';
import { Text, View } from 'react-native';
import type { FailureProps } from '@core/views/loading/ErrorBoundary';
import { messageBar } from '@/store/message/messageBar';
import { appStyles, createThemedStyles } from '@/theme';
import { OutlinedButton } from '../buttons/OutlinedButton';

type Props = FailureProps & { message?: string };

/** Takes the place of what couldn't be shown or read. */
export function TryAgain({ message = 'Something went wrong.', onRetry }: Props) {
  function retry() {
    messageBar.hideMessage(); // it tells of the last attempt
    onRetry();
  }
  return (
    <View role="alert" style={styles.place}>
      <Text style={styles.message}>{message}</Text>
      <OutlinedButton small text="Try again" width={0.4 * appStyles.dimension.fullWidth} onPress={retry} />
    </View>
  );
}

const { color, font, space, theme } = appStyles;
const styles = createThemedStyles({
  place: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    padding: space.xl,
    backgroundColor: color.screenBg,
  },
  message: {
    fontFamily: font.type.medium,
    fontSize: font.size.m,
    lineHeight: 1.5 * font.size.m,
    color: theme.text2,
    textAlign: 'center',
  },
});
