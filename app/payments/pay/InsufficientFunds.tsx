import { Text } from 'react-native';
import type { FeeSet, PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import { appStyles, createThemedStyles } from '@/theme';
import type { OfferedKind } from '../wizard/method/kinds';
import { ScrollViewWithAnimatedHeader } from '../wizard/ScrollViewWithAnimatedHeader';

type Props = {
  /** The account that holds too little. */
  method: PaymentMethod;
  /** In dollars. */
  totalAmount: string;
  methods: readonly PaymentMethod[];
  paymentOptions: PaymentOptionFlags;
  fees: FeeSet;
  onBack: () => void;
  onSelectPaymentMethod: (method: PaymentMethod) => void;
  onSelectPaymentOption: (kind: OfferedKind) => void;
};

export const InsufficientFunds = ({ onBack }: Props) => (
  <ScrollViewWithAnimatedHeader onBackPress={onBack}>
    <Text style={styles.text}>Coming soon</Text>
  </ScrollViewWithAnimatedHeader>
);

const styles = createThemedStyles({ text: appStyles.text.body });
