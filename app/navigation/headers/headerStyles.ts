import { appStyles, createThemedStyles } from '@/theme';

const { dimension, theme } = appStyles;

export const DRAWER_WIDTH = 0.75 * dimension.fullWidth;
/** The height of the pictures in a header. */
export const LOGO_HEIGHT = 0.6 * appStyles.getHeaderHeightWithoutStatusBar();
/** The box for a picture at the right end of a header. */
export const logoBox = { height: LOGO_HEIGHT, width: (84 / 54) * LOGO_HEIGHT };

const styles = createThemedStyles({
  nav: {
    backgroundColor: theme.nav,
    borderBottomWidth: 1,
    borderColor: theme.line2,
    elevation: 0,
    boxShadow: 'none',
  },
});

/** The background and lower edge of every header. */
export const getCommonHeaderStyle = () => styles.nav;
