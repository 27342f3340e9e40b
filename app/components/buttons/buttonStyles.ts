import { appStyles } from '@/theme';

const { dimension } = appStyles;

// Fractions of the screen, but never too low for a thumb or for the text.
export const BUTTON_HEIGHT = Math.max(appStyles.touchTarget, 0.06 * dimension.fullHeight);
export const SMALL_BUTTON_HEIGHT = Math.max(32, 0.04 * dimension.fullHeight);
export const BUTTON_WIDTH = 0.8 * dimension.fullWidth;

export const text = appStyles.text.button;
export const smallText = { ...text, fontSize: appStyles.text.label.fontSize };
