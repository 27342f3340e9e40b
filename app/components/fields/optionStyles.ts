import { appStyles, createThemedStyles } from '@/theme';

const { font, space, theme } = appStyles;

/** The look of the lists to choose from. */
export const optionStyles = createThemedStyles({
  title: {
    fontFamily: font.type.semiBold,
    fontSize: font.size.m,
    color: theme.text1,
    paddingHorizontal: space.l,
    paddingBottom: space.s,
  },
  list: { flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 52,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
  },
  name: { flex: 1, fontFamily: font.type.medium, fontSize: Math.max(16, font.size.s), color: theme.text1 },
  strong: { fontFamily: font.type.semiBold },
  disabled: { color: appStyles.color.lightDisabledColor },
});
