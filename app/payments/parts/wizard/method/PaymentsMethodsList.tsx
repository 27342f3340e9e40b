import { Text, View } from 'react-native';
import type { PaymentMethodType } from '@core/api/types';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

export type MethodRow = {
  kind: PaymentMethodType;
  title: string;
  /** In dollars. */
  fee?: string;
  /** Refers to the note about accepted credit cards. */
  hasStar?: boolean;
  isChosen?: boolean;
  onPress: () => void;
};

const pictures: Record<PaymentMethodType, IconName> = {
  BankAccount: 'business-outline',
  CreditCard: 'card-outline',
  DebitCard: 'card-outline',
  PayPal: 'logo-paypal',
  FlexPay: 'calendar-outline',
};

/** A list of methods with their fees. */
export const PaymentsMethodsList = ({ data }: { data: readonly MethodRow[] }) => (
  <View style={styles.list}>
    {data.map(({ kind, title, fee, hasStar, isChosen, onPress }, index) => (
      <Touchable key={index} onPress={onPress} style={[styles.row, isChosen && styles.chosen]}>
        <Icon name={pictures[kind]} size={24} color={appStyles.theme.getPrimaryText()} />
        <Text style={[styles.title, isChosen && styles.strong]}>
          {hasStar ? `${title} *` : title}
          {!!fee && (
            <>
              {' - '}
              <Text style={styles.fee}>{`${fee} Fee`}</Text>
            </>
          )}
        </Text>
        <Icon name="chevron-forward" size={18} color={appStyles.theme.getText2()} />
      </Touchable>
    ))}
  </View>
);

const { radius, size, space, text, theme } = appStyles;
const styles = createThemedStyles({
  list: { gap: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 56,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: size.thinLine,
    borderColor: theme.line2,
    borderRadius: radius.m,
  },
  chosen: { borderColor: theme.primary },
  title: { ...text.label, flex: 1 },
  strong: text.strong,
  fee: text.small,
});
