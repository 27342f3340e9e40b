import { Text, View } from 'react-native';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles, createThemedStyles } from '@/theme';
import { autoFlows } from '@/vocabulary/appConstants';
import { displayMoney, usd } from '../rules/money';
import { LightButton } from '../parts/LightButton';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';
import type { HeaderRight } from '../parts/ScrollViewWithAnimatedHeader';
import type { Kind } from './wizard';

type Props = {
  kind: Kind;
  /** The property allows both kinds. */
  canChangeKind: boolean;
  hasVariableAutopay: boolean;
  /** The amount of a fixed autopay, in cents. */
  amount: number;
  headerRight: HeaderRight;
  isLoading: boolean;
  /** Without it the amount can't be edited. */
  onEdit?: () => void;
  onChangeKind: () => void;
  onBack: () => void;
  onContinue: () => void;
};

/** Shows the kind and the amount of the autopay. */
export function AmountPage(props: Props) {
  const { kind, canChangeKind, hasVariableAutopay, amount, headerRight, isLoading } = props;
  const isVariable = kind === autoFlows.VARIABLE;
  return (
    <ScreenWithBottomButton
      headerText="Your amount to be paid with each auto payment."
      headerRight={headerRight}
      isLoading={isLoading}
      onBackPress={props.onBack}
      onPress={props.onContinue}
    >
      <View style={styles.content}>
        <View style={styles.amount}>
          <Text style={styles.figure}>{isVariable ? 'My Full Balance' : displayMoney(usd(amount))}</Text>
          {props.onEdit && (
            <TouchableImage
              imageSource="pencil"
              accessibilityLabel="Edit amount"
              onPress={props.onEdit}
              imageStyle={styles.pencil}
            />
          )}
        </View>
        {canChangeKind &&
          (hasVariableAutopay ? (
            <Text style={styles.notice}>
              An autopay to pay your Full Balance already exists. To create an autopay for a Fixed Amount
              enter the amount you wish to pay.
            </Text>
          ) : (
            <LightButton
              text={isVariable ? 'Pay a Fixed Amount' : 'Pay My Full Balance'}
              icon="swap-horizontal-outline"
              onPress={props.onChangeKind}
            />
          ))}
      </View>
    </ScreenWithBottomButton>
  );
}

const { radius, size, space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.l },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
    padding: space.m,
    borderWidth: size.thinLine,
    borderColor: theme.line2,
    borderRadius: radius.m,
  },
  figure: { ...text.dialogTitle, ...text.strong, flexShrink: 1 },
  pencil: { width: 24, height: 24, tintColor: theme.primaryText },
  notice: {
    ...text.body,
    padding: space.m,
    borderRadius: radius.s,
    backgroundColor: theme.accentLight15,
    overflow: 'hidden',
  },
});
