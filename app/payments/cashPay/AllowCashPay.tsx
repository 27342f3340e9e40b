import { useState } from 'react';
import { Text, View } from 'react-native';
import type { BalanceDetail, CashPayConfig } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { money } from '@core/utils/money';
import { Icon } from '@core/views/pictures/Icon';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { BalanceDoubt } from '../home/summary/BalanceDoubt';
import { UnderlinedText } from '../parts/UnderlinedText';
import { getAllPaymentFields, getHasPending } from '../rules/balance';
import { getUnitAmount } from '../rules/money';
import { useOnMount } from '@core/hooks/useOnMount';
import { usePaymentData, usePayments } from '../state/usePaymentContext';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';
import { CashPicture } from './CashPicture';
import { Nav } from './Nav';

type Props = { config: CashPayConfig; onHelpPress: () => void };

/** The digital cash-pay card: what is due, where it can be paid, and the number that the store asks for. */
export function AllowCashPay({ config, onHelpPress }: Props) {
  const { accountNumber, allowOverPay = false } = config;
  const balance = usePaymentData('balanceDetail');
  const status = usePaymentData('paymentStatus');
  function refetch() {
    balance.refetch();
    status.refetch();
  }
  useOnMount(refetch);
  return (
    <ScrollViewWithAnimatedHeader
      renderHeader={() => <Nav backButtonText="Pay With Cash" onHelpPress={onHelpPress} />}
      footer={
        <SolidButton
          text="Agent Instructions"
          width={WIDTH}
          onPress={() => navigation.navigate('CashPayAgentInstruction')}
        />
      }
    >
      <CashPicture>
        <BalanceDoubt mustBeCurrent />
        <View style={styles.balance}>
          <WhenLoaded answer={{ ...balance, refetch }} failure="Your balance could not be loaded.">
            {(known) => <Balance balance={known} allowOverPay={allowOverPay} />}
          </WhenLoaded>
        </View>
      </CashPicture>

      <View style={styles.locations}>
        <View style={styles.row}>
          <Icon name="location" size={24} color={appStyles.theme.getPrimaryText()} />
          <Text style={styles.label}>Cash Pay Locations</Text>
        </View>
        <OutlinedButton
          small
          text="Find a Location"
          width={WIDTH - 2 * space.m}
          onPress={() => navigation.navigate('CashPayFindLocations')}
        />
      </View>

      <View style={styles.account}>
        <Text style={styles.label}>Account ID</Text>
        <Text selectable style={styles.number}>
          {accountNumber}
        </Text>
      </View>
    </ScrollViewWithAnimatedHeader>
  );
}

function Balance({ balance, allowOverPay }: { balance: BalanceDetail; allowOverPay: boolean }) {
  const fields = getAllPaymentFields({ data: balance });
  const total = getUnitAmount(fields);
  /** The property restricts which amounts can be paid. */
  const isBound = allowOverPay || fields.some(({ locked }) => locked);
  const hasPending = usePayments(getHasPending);
  const [isExplained, setExplained] = useState(false);
  const close = () => setExplained(false);
  if (total === 0)
    return (
      <View style={styles.row}>
        <Icon name="cash-outline" size={48} color={appStyles.theme.getPrimaryText()} />
        <View>
          <Text style={styles.label}>Pay with</Text>
          <UnderlinedText text="Cash!" />
        </View>
      </View>
    );
  return (
    <>
      <Text style={styles.label}>My Current Balance</Text>
      <UnderlinedText text={money.displayCentsAsDollars(total)} textStyle={styles.total} />
      {hasPending && <Text style={styles.pending}>{appMessages.paymentProcessingWarning}</Text>}
      {isBound && (
        <UnderlinedTextButton
          text="What Can I Pay?"
          onPress={() => setExplained(true)}
          containerStyle={styles.question}
        />
      )}
      <BottomSheet isVisible={isExplained} onBackdropPress={close}>
        <Text role="heading" style={styles.title}>
          What Can I Pay?
        </Text>
        <Text style={styles.text}>
          {allowOverPay
            ? 'At the request of your property management company, you MUST pay at least the balance due or greater than the required amount, and are not authorized to pay any less.'
            : 'At the request of your property management company, you MUST pay the EXACT amount due.'}
        </Text>
      </BottomSheet>
    </>
  );
}

const { dimension, radius, space, text, theme } = appStyles;
const WIDTH = dimension.fullWidth - 2 * space.l;
const styles = createThemedStyles({
  balance: { minHeight: 96, justifyContent: 'center', gap: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  label: text.label,
  total: text.amount,
  pending: { ...text.small, color: theme.errorText },
  question: { alignSelf: 'flex-end' },
  title: { ...text.sectionTitle, marginBottom: space.m, textAlign: 'center' },
  text: { ...text.lead, marginBottom: space.l },
  locations: {
    gap: space.m,
    marginTop: space.l,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: theme.accentLight15,
  },
  account: { alignItems: 'center', marginTop: space.xl, gap: space.xs },
  number: { ...text.amount, textAlign: 'center' },
});
