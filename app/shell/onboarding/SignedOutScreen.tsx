import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useVisibleFocus } from '@core/views/fields/useVisibleFocus';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { NameLogo } from '@/components/cards/Logo';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';

type Props = PropsWithChildren<{
  /** Shows the logo instead of the header text. */
  useLogo?: boolean;
  headerText?: string;
  subHeaderText?: string;
  /** Shown between the content and the button. */
  renderBottomComponent?: () => ReactNode;
  buttonText?: string;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
}>;

/** The frame of the signed-out screens: one form, and one button at the bottom that stays above the keyboard. */
export function SignedOutScreen(props: Props) {
  const { useLogo, headerText, subHeaderText, children, renderBottomComponent, ...button } = props;
  const { buttonText = 'Continue', disabled, ...pressed } = button;
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView role="form">
      <ScrollView
        {...useVisibleFocus()}
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.content, { paddingTop: top + appStyles.space.l }]}
      >
        {useLogo ? (
          <NameLogo height={LOGO_HEIGHT} />
        ) : (
          !!headerText && (
            <Text role="heading" style={styles.header}>
              {headerText}
            </Text>
          )
        )}
        {!!subHeaderText && <Text style={styles.subHeader}>{subHeaderText}</Text>}
        {children}
      </ScrollView>
      <View style={[styles.bottom, { paddingBottom: bottom + appStyles.space.l }]}>
        {renderBottomComponent?.()}
        <SolidButton
          {...pressed}
          text={buttonText}
          disabled={disabled}
          backgroundColor={disabled ? appStyles.theme.getLine2() : undefined}
        />
      </View>
    </KeyboardAvoidingView>
  );
}

const { dimension, space, text } = appStyles;
const LOGO_HEIGHT = 0.167 * dimension.fullHeight;

const styles = createThemedStyles({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    paddingBottom: space.m,
  },
  header: {
    ...text.screenTitle,
    ...text.strong,
    width: 0.8 * dimension.fullWidth,
    textAlign: 'center',
  },
  subHeader: {
    ...text.body,
    width: 0.8 * dimension.fullWidth,
    marginBottom: space.m,
    textAlign: 'center',
  },
  bottom: { alignItems: 'center', gap: space.m, paddingTop: space.s },
});
