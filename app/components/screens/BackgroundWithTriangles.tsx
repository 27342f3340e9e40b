import React from 'react';
import { View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { cornerTriangles } from './cornerTriangles';

type Props = React.PropsWithChildren<{
  /** Leaves room at the top for a transparent navigation header. */
  offsetHeader?: boolean;
  showRightTriangle?: boolean;
}>;

/** The smart-home screens' background. */
export const BackgroundWithTriangles = ({ offsetHeader, showRightTriangle = true, children }: Props) => (
  <View style={styles.screen}>
    {showRightTriangle && <View style={styles.topRight} />}
    <View style={styles.bottomLeft} />
    <View style={[styles.content, offsetHeader && { paddingTop: appStyles.getHeaderHeight() }]}>
      {children}
    </View>
  </View>
);

const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  content: { flex: 1 },
  topRight: cornerTriangles.topRight,
  bottomLeft: { ...cornerTriangles.bottomLeft, borderBottomColor: appStyles.theme.accent },
});
