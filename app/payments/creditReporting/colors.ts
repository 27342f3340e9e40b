import { appStyles } from '@/theme';

/** For months whose payments were reported. */
export const getReportedColor = () =>
  appStyles.theme.isDefault() ? appStyles.theme.getAccent() : appStyles.theme.getPrimary();

/** For months that were added by a look-back. */
export const getLookBackColor = () =>
  appStyles.theme.isDefault() ? appStyles.color.altBlue : appStyles.theme.getAccent();

/** For the background of look-back texts. */
export const getLookBackBackground = () =>
  appStyles.theme.isDefault() ? appStyles.color.footerNote : appStyles.theme.getAccentLight15();
