import { styles } from '@core/styles';
import { font } from './font';
import { color } from './palette';
import { text } from './text';
import { applyDefaultTheme, applyWhiteLabelTheme, theme } from './theme';

export { createThemedStyles } from './themedStyles';

const { color: _coreColor, responsiveFontSize: _responsiveFontSize, ...shared } = styles;

/** White or the theme's dark text colour, whichever is easier to read on the background. */
const readableOn = (background: string) => styles.readableOn(background, theme.getText1() || color.text1);

/** Colours, type and sizes for every screen. */
export const appStyles = {
  ...shared,
  color,
  font,
  text,
  theme,
  readableOn,
  applyDefaultTheme,
  applyWhiteLabelTheme,
};
