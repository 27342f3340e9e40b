import { createThemedStyles, appStyles } from '@/theme';

/** A screen that is a list. */
export const listScreenStyles = createThemedStyles({
  container: { flex: 1, backgroundColor: appStyles.theme.background },
});

/** For a list that is only as high as its rows. */
export const customizedListStyles = { container: { flexGrow: 0 } } as const;
