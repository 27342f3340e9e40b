import { appStyles, createThemedStyles } from '@/theme';

const { space, text } = appStyles;

/** The look of the lists to choose from. */
export const optionStyles = createThemedStyles({
  title: {
    ...text.sectionTitle,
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
  name: { ...text.label, flex: 1 },
  strong: text.strong,
  disabled: { color: appStyles.color.lightDisabledColor },
});
