import { appStyles } from '@/theme';

/** Months that the resident's payments were reported for, wherever they are counted or marked. */
export const getReportedColor = () =>
  appStyles.theme.isDefault() ? appStyles.theme.getAccent() : appStyles.theme.getPrimary();

/** Months that a look-back purchase added. */
export const getLookBackColor = () =>
  appStyles.theme.isDefault() ? appStyles.color.altBlue : appStyles.theme.getAccent();

/** Behind what is told of the look-back. */
export const getLookBackBackground = () =>
  appStyles.theme.isDefault() ? appStyles.color.footerNote : appStyles.theme.getAccentLight15();
