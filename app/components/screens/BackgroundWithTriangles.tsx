import React from 'react';
import { View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

type Props = React.PropsWithChildren<{
  /** The content begins below a transparent navigation header. */
  offsetHeader?: boolean;
  showRightTriangle?: boolean;
}>;

/** The smart-home screens' background. */
export const BackgroundWithTriangles = ({ offsetHeader, showRightTriangle = true, children }: Props) => (
  <View style={styles.screen}>
    {showRightTriangle && <View style={[styles.triangle, styles.topRight]} />}
    <View style={[styles.triangle, styles.bottomLeft]} />
    <View style={[styles.content, offsetHeader && { paddingTop: appStyles.getHeaderHeight() }]}>
      {children}
    </View>
  </View>
);

const width = 0.34 * appStyles.dimension.fullWidth;
const height = 0.08 * appStyles.dimension.fullHeight;

// Where a wide transparent edge meets a coloured one, the coloured one ends as a triangle.
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  content: { flex: 1 },
  triangle: { position: 'absolute', width: 0, height: 0, borderColor: 'transparent' },
  topRight: {
    top: 0,
    right: 0,
    borderLeftWidth: width,
    borderTopWidth: height,
    borderTopColor: appStyles.theme.background,
  },
  bottomLeft: {
    bottom: 0,
    left: 0,
    borderRightWidth: 1.8 * width,
    borderBottomWidth: 1.8 * height,
    borderBottomColor: appStyles.theme.accent,
  },
});
