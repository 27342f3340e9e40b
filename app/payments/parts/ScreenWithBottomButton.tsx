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
  /** In place of "exit & cancel". */
  exitText?: string;
  /** In place of the question whether to leave. */
  onPressExit?: () => void;
};

/** A page of the payment flows with one way on, always in reach, and one way out at its end. */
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
