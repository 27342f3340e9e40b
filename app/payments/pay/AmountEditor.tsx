import { useState } from 'react';
import { Text, View } from 'react-native';
import type { PaymentField } from '@core/api/types';
import { toDateTime } from '@core/utils/time';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { Line } from '@/components/cards/Line';
import { DropDown } from '@/components/fields/DropDown';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import { displayMoney, getUnitAmount, usd } from '../rules/money';
import { CurrencyInput } from '../wizard/CurrencyInput';
import { ScreenWithBottomButton } from '../wizard/ScreenWithBottomButton';

type Props = {
  /** What is owed in all, in cents. Absent where nobody keeps it. */
  balance?: number;
  charges: readonly PaymentField[];
  /** What is paid besides. */
  added: readonly PaymentField[];
  /** What could be. */
  addable: readonly PaymentField[];
  isLoading: boolean;
  onChange: (key: string, cents: number) => void;
  onAdd: (key: string) => void;
  onRemove: (key: string) => void;
  onBack: () => void;
  onContinue: () => void;
};

/** A locked charge of nothing is nothing to look at. */
const isActive = ({ locked, money }: PaymentField) => !locked || !!money?.amount;

/** How much is paid of each charge. */
export function AmountEditor(props: Props) {
  const { balance, charges, added, addable, onChange, onAdd, onRemove } = props;
  const [explained, setExplained] = useState<string>();
  const [isExplaining, setExplaining] = useState(false);
  const hide = () => setExplaining(false);

  function explain({ updatedDate = '' }: PaymentField) {
    setExplained(`As of ${toDateTime(updatedDate).toFormat('MM/dd/yy')}`);
    setExplaining(true);
  }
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
          <Charge
            key={charge.key}
            charge={charge}
            onChange={onChange}
            onExplain={charge.updatedDate ? () => explain(charge) : undefined}
          />
        ))}
        {added.map((charge) => (
          <Charge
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
      <BottomSheetWithButtons
        isVisible={isExplaining}
        titleText={explained}
        buttons={[{ text: 'Got it!', onPress: hide }]}
        onBackdropPress={hide}
        onSwipeComplete={hide}
      />
    </ScreenWithBottomButton>
  );
}

type ChargeProps = {
  charge: PaymentField;
  onChange: Props['onChange'];
  onExplain?: () => void;
  onRemove?: () => void;
};

function Charge({ charge, onChange, onExplain, onRemove }: ChargeProps) {
  const { key, label = '', money, locked } = charge;
  const name = onRemove ? `${label} (Optional)` : label;
  return (
    <View style={styles.charge}>
      <View style={styles.name}>
        <Text style={styles.label}>{name}</Text>
        {onExplain && (
          <TouchableImage
            imageSource="information-circle-outline"
            accessibilityLabel={`About ${label}`}
            onPress={onExplain}
            imageStyle={styles.info}
          />
        )}
        {onRemove && (
          <TouchableImage
            imageSource="trash-outline"
            accessibilityLabel={`Remove ${label}`}
            onPress={onRemove}
            imageStyle={styles.remove}
          />
        )}
      </View>
      <CurrencyInput
        label={name}
        value={money?.amount ?? 0}
        editable={!locked}
        onValueChange={(cents) => onChange(key, cents)}
        style={styles.amount}
      />
    </View>
  );
}

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  balance: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: space.m,
    paddingBottom: space.m,
  },
  balanceName: { ...text.body, flexShrink: 1 },
  balanceAmount: { ...text.rowTitle, ...text.strong, color: theme.primaryDark25 },
  charges: { gap: space.m, paddingTop: space.m },
  charge: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  label: { ...text.label, flexShrink: 1 },
  info: { width: 20, height: 20, tintColor: theme.text2 },
  remove: { width: 20, height: 20, tintColor: theme.errorText },
  amount: { width: 0.4 * dimension.fullWidth, textAlign: 'right' },
  dropDown: { width: dimension.fullWidth - 2 * space.l },
});
