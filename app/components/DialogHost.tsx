import React from 'react';
import { DialogHost as CoreDialogHost } from '@core/views/dialogs';
import { appStyles, createThemedStyles, useTheme } from '@/theme';

/** Draws what `alert`, `confirm` and `actionSheet` ask for. Once, at the root. */
export function DialogHost() {
  useTheme();
  return <CoreDialogHost look={styles} />;
}

const { font, theme } = appStyles;
const choice = { fontFamily: font.type.semiBold, fontWeight: 'normal', color: theme.primary } as const;

const styles = createThemedStyles({
  title: {
    fontFamily: font.type.semiBold,
    fontWeight: 'normal',
    fontSize: font.size.m,
    lineHeight: 1.4 * font.size.m,
    color: theme.text1,
  },
  message: {
    fontFamily: font.type.regular,
    fontSize: font.size.s,
    lineHeight: 1.5 * font.size.s,
    color: theme.text2,
  },
  default: choice,
  cancel: { ...choice, fontFamily: font.type.medium, color: theme.text2 },
  destructive: { ...choice, color: theme.error },
});
