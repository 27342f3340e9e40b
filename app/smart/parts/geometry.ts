import { appStyles } from '@/theme';

// Sizes shared by the device tiles and the strip of switches.

const { fullWidth } = appStyles.dimension;

export const CIRCLE_SIZE = fullWidth / 4.8;
export const CIRCLE_SIZE_INNER = 0.88 * CIRCLE_SIZE;
export const BASE_LAYER_WIDTH = 0.9 * fullWidth;
/** The space to the left of the tiles, which reach to the right edge of the screen. */
export const INSET = fullWidth - BASE_LAYER_WIDTH;
export const PADDING_VERTICAL = 0.1 * CIRCLE_SIZE;
export const STATUS_TEXT_PADDING = 0.2 * CIRCLE_SIZE;
