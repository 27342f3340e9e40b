/*
 * Renders the wizard page on which a resident enters amounts, in one of two shapes chosen by
 * `kind`. A variable autopay shows the current balance and one field for the limit; a fixed one
 * shows an input for each charge that passes `isActive`. The page keeps no state: values come in
 * through the props, and each edit goes out through a callback. In the wizard those edits land in
 * a draft, which replaces the real amounts only after the resident continues.
 */
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { autoFlows } from '@/vocabulary/appConstants';
import { type Charge, isActive, isCredit } from '../rules/balance';
import { ChargeInput } from '../parts/wizard/ChargeInput';
import { CurrencyInput } from '../parts/wizard/CurrencyInput';
import { CurrentBalance } from '../parts/wizard/CurrentBalance';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';
import type { HeaderRight } from '../parts/ScrollViewWithAnimatedHeader';
import type { Kind } from './wizard';

type Props = {
  kind: Kind;
  /**
   * Charges that `isActive` rejects get no input here but remain in the list, so the caller still
   * holds them.
   */
  charges: readonly Charge[];
  /** In cents. */
  maxAmount?: number;
  /**
   * Applies to the limit field only; the inputs for charges don't receive it.
   */
  isEditable: boolean;
  headerRight: HeaderRight;
  isLoading: boolean;
  onChange: (id: number, cents: number) => void;
  onRemoveCredit: (id: number) => void;
  onMaxAmountChange: (cents: number) => void;
  onBack: () => void;
  onContinue: () => void;
};

/**
 * `satisfies` makes a missing kind a type error, so `texts[kind]` finds an entry for both kinds.
 */
const texts = {
  VAP: {
    title: 'Set a max amount for your auto pay.',
    text: 'Set the max amount you would ever want to pay. If an auto pay is more than this max your entire payment will not be paid.',
  },
  FAP: {
    title: 'Set a fixed amount for your auto pay.',
    text: 'Set a fixed amount you always want to pay. Each auto payment will always be for the exact amount you set here, plus fees.',
  },
} as const satisfies Record<Kind, object>;

/** Edits the charges of a fixed autopay, or the limit of a variable one. */
export function EditAmountPage(props: Props) {
  // A missing limit becomes 0, which `hideZero` is there to keep out of the field. The reducer
  // does the reverse and stores an entered 0 as undefined, so 0 and "no limit" stay the same
  // thing. `onRemove` is passed for credits alone; other charges get undefined.
  const { kind, charges, maxAmount = 0, isEditable, headerRight, isLoading, onBack, onContinue } = props;
  return (
    <ScreenWithBottomButton
      headerText={texts[kind].title}
      headerRight={headerRight}
      isLoading={isLoading}
      onBackPress={onBack}
      onPress={onContinue}
    >
      <View style={styles.content}>
        <Text style={styles.text}>{texts[kind].text}</Text>
        {kind === autoFlows.VARIABLE ? (
          <>
            <CurrentBalance />
            <View style={styles.row}>
              <Text style={styles.label}>Max Amount</Text>
              <CurrencyInput
                hideZero
                label="Max Amount"
                placeholder="$"
                value={maxAmount}
                editable={isEditable}
                onValueChange={props.onMaxAmountChange}
              />
            </View>
          </>
        ) : (
          charges
            .filter(isActive)
            .map((charge) => (
              <ChargeInput
                key={charge.id}
                charge={charge}
                onChange={props.onChange}
                onRemove={isCredit(charge) ? () => props.onRemoveCredit(charge.id) : undefined}
              />
            ))
        )}
      </View>
    </ScreenWithBottomButton>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.m },
  text: { ...text.body, marginBottom: space.s, textAlign: 'center' },
  row: appStyles.splitRow,
  label: { ...text.label, flexShrink: 1 },
});
