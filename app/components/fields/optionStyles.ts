import { appStyles, createThemedStyles } from '@/theme';

const { space, text } = appStyles;
const ROW_HEIGHT = 52;

/** All options have the same height, so that the list can open at the chosen one. */
export const getRowHeight = (fontScale: number): number =>
  Math.max(ROW_HEIGHT, appStyles.oneLine * fontScale * text.label.lineHeight + 2 * space.s);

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
    minHeight: ROW_HEIGHT,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
  },
  name: { ...text.label, flex: 1 },
  strong: text.strong,
  disabled: { color: appStyles.color.lightDisabledColor },
});
