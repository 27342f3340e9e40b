import React from 'react';
import { SwipeableRow } from '@core/views/phone/lazyGestures';
import type { SwipeableRowHandle } from '@core/views/lists/SwipeableRow';
import { appStyles, createThemedStyles } from '@/theme';

type Props = React.PropsWithChildren<{
  ref?: React.Ref<SwipeableRowHandle>;
  rightText: string;
  onRightTextPressed?: () => void;
}>;

/** A list row that shows an action when it is swiped to the left. Pressing the action closes the row again. */
export const GmailStyleSwipeableRow = ({ ref, rightText, onRightTextPressed, children }: Props) => (
  <SwipeableRow
    ref={ref}
    actionText={rightText}
    onActionPress={onRightTextPressed}
    actionStyle={styles.action}
    actionTextStyle={styles.text}
  >
    {children}
  </SwipeableRow>
);

const { dimension, text, theme } = appStyles;
const styles = createThemedStyles({
  action: {
    width: 0.3 * dimension.fullWidth,
    paddingRight: 0.054 * dimension.fullWidth,
    backgroundColor: theme.primaryLight15,
  },
  text: { ...text.body, color: theme.primaryDark25 },
});
