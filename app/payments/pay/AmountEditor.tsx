import { Text, View } from 'react-native';
import type { PaymentField } from '@core/api/types';
import { Line } from '@/components/cards/Line';
import { DropDown } from '@/components/fields/DropDown';
import { appStyles, createThemedStyles } from '@/theme';
import { isActive } from '../rules/balance';
import { displayMoney, getUnitAmount, usd } from '../rules/money';
import { ChargeInput } from '../parts/wizard/ChargeInput';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';

type Props = {
  /** The whole balance, in cents. Absent where the property keeps none. */
  balance?: number;
  charges: readonly PaymentField[];
  /** Optional charges that the resident has added. */
  added: readonly PaymentField[];
  /** Optional charges that can still be added. */
  addable: readonly PaymentField[];
  isLoading: boolean;
  onChange: (key: string, cents: number) => void;
  onAdd: (key: string) => void;
  onRemove: (key: string) => void;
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
          <ChargeInput key={charge.key} charge={charge} onChange={onChange} />
        ))}
        {added.map((charge) => (
          <ChargeInput
            key={charge.key}
            charge={charge}
            onChange={onChange}
            onRemove={() => onRemove(charge.key)}
          />
        ))}
        {addable.length > 0 && (
          <DropDown
            title="Add Another Payment Type"
            defaultText="Select one"
            options={addable.map(({ key, label = '', money }) => ({
              id: key,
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
