import { useLayoutEffect } from 'react';
import { StatusBar, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';
import { bannerHeight } from '../../warnings/bannerHeight';

const { color, dimension, space, text, touchTarget } = appStyles;
const BANNER_BTN_SIZE = 0.41 * dimension.fullWidth;
/** Larger text would leave a small phone too little of the screen below. */
const LARGEST = 1.3;

type Props = { onChange: (isShown: boolean) => void; onPress: () => void; onDismiss: () => void };

/** Shown above the whole app. Its colour reaches behind the status bar. */
export function Banner({ onChange, onPress, onDismiss }: Props) {
  const { top } = useSafeAreaInsets();
  useLayoutEffect(() => {
    onChange(true);
    return () => {
      onChange(false);
      bannerHeight.set(0);
    };
  }, [onChange]);
  return (
    <View
      style={[styles.banner, { paddingTop: top + space.m }]}
      onLayout={({ nativeEvent }) => bannerHeight.set(nativeEvent.layout.height)}
      testID="surveyBanner"
    >
      <StatusBar barStyle="light-content" backgroundColor={color.bannerColor} />
      <Text role="heading" maxFontSizeMultiplier={LARGEST} style={styles.title}>
        We&apos;d love your feedback!
      </Text>
      <Text maxFontSizeMultiplier={LARGEST} style={styles.text}>
        Rate your experience with our property
      </Text>
      <SolidButton
        small
        text="Give Feedback"
        width={BANNER_BTN_SIZE}
        backgroundColor={color.bannerBtn}
        onPress={onPress}
      />
      <Touchable
        testID="dismissSurvey"
        accessibilityLabel="Dismiss"
        onPress={onDismiss}
        style={[styles.close, { top }]}
      >
        <Icon name="close" size={22} color={color.bannerDismissBtn} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    minHeight: 0.16 * dimension.fullHeight,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingBottom: space.m,
    paddingHorizontal: touchTarget,
    backgroundColor: color.bannerColor,
  },
  title: { ...text.sectionTitle, color: 'white', textAlign: 'center' },
  text: { ...text.small, color: 'white', textAlign: 'center' },
  close: {
    position: 'absolute',
    right: 0,
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
