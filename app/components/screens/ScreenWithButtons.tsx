import React from 'react';
import { View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { TextScroll } from '@core/views/lists/TextScroll';
import { appStyles } from '@/theme';
import { ScreenWithHeader, type ScreenWithHeaderProps } from './ScreenWithHeader';
import { SolidButton } from '../buttons/SolidButton';

export type ScreenButton = {
  /** "CONFIRM" unless given. */
  buttonText?: string;
  /** Without it the button goes back one screen. */
  onPress?: () => void;
  small?: boolean;
  disabled?: boolean;
  buttonColor?: string;
  isLoading?: boolean;
};

type Props = Omit<ScreenWithHeaderProps, 'style'> & {
  buttons: readonly ScreenButton[];
  backgroundColor?: string;
  renderBottomText?: () => React.ReactNode;
};

/** A screen whose buttons share the lowest quarter, in reach of a thumb. */
export function ScreenWithButtons({ buttons, backgroundColor, renderBottomText, ...screen }: Props) {
  const navigation = useNavigation();
  return (
    <View style={[styles.screen, !!backgroundColor && { backgroundColor }]}>
      <TextScroll contentContainerStyle={styles.body}>
        <ScreenWithHeader {...screen} style={styles.whole} />
      </TextScroll>
      <View style={styles.bottom}>
        {renderBottomText?.()}
        {buttons.map(({ buttonText, onPress, buttonColor, ...button }, index) => (
          <SolidButton
            key={index}
            {...button}
            text={buttonText || 'CONFIRM'}
            onPress={onPress ?? (() => navigation.goBack())}
            backgroundColor={button.disabled ? appStyles.theme.getLine2() : buttonColor}
          />
        ))}
      </View>
    </View>
  );
}

const styles = {
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  body: { flexGrow: 1 },
  whole: { flexShrink: 0, flexBasis: 'auto' },
  bottom: { width: '100%', minHeight: '25%', alignItems: 'center', justifyContent: 'space-evenly' },
} as const;
