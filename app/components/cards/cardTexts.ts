import { appStyles, createThemedStyles } from '@/theme';

const { font, theme } = appStyles;
const lineHeight = 1.5 * font.size.xs;

/** The type of the property cards. */
export const cardTexts = createThemedStyles({
  small: { fontFamily: font.type.regular, fontSize: font.size.xxs, lineHeight, color: theme.text2 },
  bold: { fontFamily: font.type.medium, fontSize: font.size.xxs, lineHeight, color: theme.text1 },
  large: {
    fontFamily: font.type.medium,
    fontSize: font.size.m,
    lineHeight: 1.4 * font.size.m,
    color: theme.text1,
  },
});
