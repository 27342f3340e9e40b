import React from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

export type ScreenWithHeaderProps = React.PropsWithChildren<{
  headerText?: React.ReactNode;
  headerTextColor?: string;
  description?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** A centred heading and a description above the screen's content. */
export const ScreenWithHeader = ({
  headerText,
  headerTextColor,
  description,
  style,
  children,
}: ScreenWithHeaderProps) => (
  <View style={[styles.screen, style]}>
    {headerText || description ? (
      <View style={styles.heading}>
        {!!headerText && (
          <Text role="heading" style={[styles.header, !!headerTextColor && { color: headerTextColor }]}>
            {headerText}
          </Text>
        )}
        {!!description && <Text style={styles.description}>{description}</Text>}
      </View>
    ) : (
      <View style={styles.space} />
    )}
    {children}
  </View>
);

const { dimension, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    alignItems: 'center',
    paddingHorizontal: 0.1 * dimension.fullWidth,
  },
  heading: {
    alignItems: 'center',
    marginTop: 0.05 * dimension.fullHeight,
    marginBottom: 0.07 * dimension.fullHeight,
    gap: 0.04 * dimension.fullHeight,
  },
  space: { height: 0.05 * dimension.fullHeight },
  header: {
    ...text.screenTitle,
    textAlign: 'center',
  },
  description: {
    ...text.label,
    color: theme.text2,
    textAlign: 'center',
  },
});
