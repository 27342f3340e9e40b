import { appStyles, createThemedStyles } from '@/theme';

const { font, text, theme } = appStyles;

/** Text styles of the property cards. */
export const cardTexts = createThemedStyles({
  small: text.caption,
  bold: { ...text.caption, fontFamily: font.type.medium, color: theme.text1 },
  large: text.rowTitle,
});
