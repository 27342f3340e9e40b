import { appStyles } from '@/theme';

const width = 0.34 * appStyles.dimension.fullWidth;
const height = 0.08 * appStyles.dimension.fullHeight;

// A coloured border that meets a transparent one is drawn as a triangle.
const triangle = { position: 'absolute', width: 0, height: 0, borderColor: 'transparent' } as const;

/**
 * Triangles that cut two corners off a background, for `createThemedStyles`. The lower one needs a `borderBottomColor`.
 */
export const cornerTriangles = {
  topRight: {
    ...triangle,
    top: 0,
    right: 0,
    borderLeftWidth: width,
    borderTopWidth: height,
    borderTopColor: appStyles.theme.background,
  },
  bottomLeft: {
    ...triangle,
    bottom: 0,
    left: 0,
    borderRightWidth: 1.8 * width,
    borderBottomWidth: 1.8 * height,
  },
} as const;
