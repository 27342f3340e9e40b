import { Keyboard, View } from 'react-native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';
import { ExitButton } from './ExitButton';
import {
  ScrollViewWithAnimatedHeader,
  type ScrollViewWithAnimatedHeaderProps,
} from './ScrollViewWithAnimatedHeader';

type Props = Omit<ScrollViewWithAnimatedHeaderProps, 'title' | 'footer'> & {
  headerText?: string;
  buttonText?: string;
  onPress: () => void;
  isDisabled?: boolean;
  isLoading?: boolean;
  /** Replaces "exit & cancel". */
  exitText?: string;
  /** Replaces the confirmation before leaving. */
  onPressExit?: () => void;
};

/** A page with a button that is always visible, and an exit link at its end. */
export const ScreenWithBottomButton = ({
  headerText,
  buttonText = 'Continue',
  onPress,
  isDisabled,
  isLoading,
  exitText,
  onPressExit,
  children,
  ...frame
}: Props) => (
  <ScrollViewWithAnimatedHeader
    {...frame}
    title={headerText}
    footer={
      <SolidButton
        text={buttonText}
        disabled={isDisabled}
        isLoading={isLoading}
        onPress={() => {
          Keyboard.dismiss();
          onPress();
        }}
        width={appStyles.dimension.fullWidth - 2 * appStyles.space.l}
      />
    }
  >
    <View style={body}>{children}</View>
    <ExitButton text={exitText} onPress={onPressExit} />
  </ScrollViewWithAnimatedHeader>
);

const body = { flexGrow: 1 } as const;
