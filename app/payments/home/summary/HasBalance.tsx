import { useRef } from 'react';
import { Text, View } from 'react-native';
import { DateTime } from 'luxon';
import type { BalanceDetail, PaymentField } from '@core/api/types';
import { money } from '@core/utils/money';
import { toDateTime } from '@core/utils/time';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import type { SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import { editAmount, payAmountOwed } from '../pay';
import { BalanceDetails } from './BalanceDetails';

/** The latest update of any charge, or today when none has a date. */
export function getLatestUpdatedDate(fields: readonly PaymentField[]): string {
  const dates = fields.flatMap(({ updatedDate }) => (updatedDate ? toDateTime(updatedDate) : []));
  return (DateTime.max(...dates) ?? DateTime.now()).toFormat('MM/dd/yyyy');
}

type Props = Pick<Required<BalanceDetail>, 'lineItems'> & {
  /** All charges, including optional ones. */
  fields: readonly PaymentField[];
  amount: number;
  isEditable: boolean;
};

export function HasBalance({ fields, lineItems, amount, isEditable }: Props) {
  const details = useRef<SheetHandle>(null);
  return (
    <View style={styles.content}>
      <View style={styles.row}>
        <Text style={styles.heading}>My Current Balance</Text>
        {lineItems.length > 0 && (
          <TouchableImage
            imageSource="help-circle-outline"
            accessibilityLabel="Balance details"
            onPress={() => details.current?.show()}
            imageStyle={styles.help}
          />
        )}
      </View>
      <View style={styles.row}>
        {amount !== 0 && (
          <Text adjustsFontSizeToFit numberOfLines={1} style={styles.amount}>
            {money.displayCentsAsDollars(amount)}
          </Text>
        )}
        {isEditable && (
          <TouchableImage
            imageSource="pencil"
            accessibilityLabel="Edit amount"
            onPress={editAmount}
            imageStyle={styles.edit}
          />
        )}
      </View>
      <Text style={styles.date}>{`as of ${getLatestUpdatedDate(fields)}`}</Text>
      <SolidButton text="Pay Now" onPress={payAmountOwed} />
      <BalanceDetails ref={details} lineItems={lineItems} onClose={() => details.current?.hide()} />
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: { alignItems: 'center', gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  heading: text.label,
  help: { width: 20, height: 20, tintColor: theme.text2 },
  amount: {
    ...text.amount,
    fontSize: 1.15 * text.amount.fontSize,
    lineHeight: 1.15 * text.amount.lineHeight,
  },
  edit: { width: 22, height: 22, tintColor: theme.primaryText },
  date: { ...text.small, marginBottom: space.m },
});
