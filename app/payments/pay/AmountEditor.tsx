import { View } from 'react-native';
import { DropDown } from '@/components/fields/DropDown';
import { appStyles } from '@/theme';
import { type Charge, isActive } from '../rules/balance';
import { displayMoney, getUnitAmount, usd } from '../rules/money';
import { ChargeInput } from '../parts/wizard/ChargeInput';
import { CurrentBalance } from '../parts/wizard/CurrentBalance';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';

type Props = {
  charges: readonly Charge[];
  /** Optional charges that the resident has added. */
  added: readonly Charge[];
  /** Optional charges that can still be added, with their amounts in the balance. */
  addable: readonly Charge[];
  isLoading: boolean;
  onChange: (id: number, cents: number) => void;
  onAdd: (id: number) => void;
  onRemove: (id: number) => void;
  onBack: () => void;
  onContinue: () => void;
};

/** How much is paid of each charge. */
export function AmountEditor(props: Props) {
  const { charges, added, addable, onChange, onAdd, onRemove } = props;
  return (
    <ScreenWithBottomButton
      headerRight={{
        primaryText: 'Payment',
        secondaryText: displayMoney(usd(getUnitAmount([...charges, ...added]))),
      }}
      onBackPress={props.onBack}
      onPress={props.onContinue}
      isLoading={props.isLoading}
    >
      <CurrentBalance />
      <View style={styles.charges}>
        {charges.filter(isActive).map((charge) => (
          <ChargeInput key={charge.id} charge={charge} onChange={onChange} />
        ))}
        {added.map((charge) => (
          <ChargeInput
            key={charge.id}
            charge={charge}
            onChange={onChange}
            onRemove={() => onRemove(charge.id)}
          />
        ))}
        {addable.length > 0 && (
          <DropDown
            title="Add Another Payment Type"
            defaultText="Select one"
            options={addable.map(({ id, label = '', money }) => ({
              id,
              name: `${label} ${displayMoney(money)}`,
            }))}
            onSelect={({ id }) => onAdd(id)}
            style={styles.dropDown}
          />
        )}
      </View>
    </ScreenWithBottomButton>
  );
}

const { dimension, space } = appStyles;
const styles = {
  charges: { gap: space.m, paddingTop: space.m },
  dropDown: { width: dimension.fullWidth - 2 * space.l },
};
