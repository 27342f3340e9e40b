import { Text, View } from 'react-native';
import { Line } from '@/components/cards/Line';
import { DropDown } from '@/components/fields/DropDown';
import { appStyles, createThemedStyles } from '@/theme';
import { type Charge, isActive } from '../rules/balance';
import { displayMoney, getUnitAmount, usd } from '../rules/money';
import { ChargeInput } from '../parts/wizard/ChargeInput';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';

type Props = {
  /** The whole balance, in cents. Absent where the property keeps none. */
  balance?: number;
  charges: readonly Charge[];
  /** Optional charges that the resident has added. */
  added: readonly Charge[];
  /** Optional charges that can still be added. */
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
  const { balance, charges, added, addable, onChange, onAdd, onRemove } = props;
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
      {balance !== undefined && (
        <>
          <View style={styles.balance}>
            <Text style={styles.balanceName}>My Current Balance</Text>
            <Text style={styles.balanceAmount}>{displayMoney(usd(balance))}</Text>
          </View>
          <Line />
        </>
      )}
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

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  balance: { ...appStyles.splitRow, paddingBottom: space.m },
  balanceName: { ...text.body, flexShrink: 1 },
  balanceAmount: { ...text.rowTitle, ...text.strong, color: theme.primaryDark25 },
  charges: { gap: space.m, paddingTop: space.m },
  dropDown: { width: dimension.fullWidth - 2 * space.l },
});
