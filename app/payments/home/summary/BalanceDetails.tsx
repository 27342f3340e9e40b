import type { Ref } from 'react';
import { ScrollView, Text, View } from 'react-native';
import type { BalanceDetail } from '@core/api/types';
import { Line } from '@/components/cards/Line';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import { displayMoney, getUnitAmount, usd } from '../../rules/money';

type Props = Pick<Required<BalanceDetail>, 'lineItems'> & { ref: Ref<SheetHandle>; onClose: () => void };

/** The items of the balance. */
export function BalanceDetails({ ref, lineItems, onClose }: Props) {
  return (
    <BottomSheetWithButtons
      ref={ref}
      buttons={[{ text: 'Ok Got It!', onPress: onClose }]}
      propagateSwipe
      renderContent={() => (
        <ScrollView contentContainerStyle={styles.content}>
          <Text role="heading" style={styles.heading}>
            My Balance Details
          </Text>
          {lineItems.map((item, index) => (
            <View key={index}>
              <View style={styles.row}>
                <Text style={styles.label}>{item.label}</Text>
                <Text style={styles.amount}>{displayMoney(item.money)}</Text>
              </View>
              <Line />
            </View>
          ))}
          <View style={styles.row}>
            <Text style={styles.total}>Total</Text>
            <Text style={styles.total}>{displayMoney(usd(getUnitAmount(lineItems)))}</Text>
          </View>
        </ScrollView>
      )}
    />
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { paddingHorizontal: space.l, paddingVertical: space.xl },
  heading: { ...text.sectionTitle, marginBottom: space.s },
  row: { ...appStyles.splitRow, paddingVertical: 12 },
  label: { ...text.body, flexShrink: 1 },
  amount: text.label,
  total: { ...text.label, ...text.strong },
});
