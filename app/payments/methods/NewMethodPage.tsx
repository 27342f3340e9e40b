import { Text } from 'react-native';
import type { PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import { appStyles, createThemedStyles } from '@/theme';
import type { NewMethodKind } from '../wizard/methodSteps';
import { type HeaderRight, ScrollViewWithAnimatedHeader } from '../wizard/ScrollViewWithAnimatedHeader';

export type NewMethodPageProps = {
  kind: NewMethodKind;
  headerRight?: HeaderRight;
  paymentOptions: PaymentOptionFlags;
  /** Those that are saved already: accounts of linked banks can be chosen among them. */
  methods: readonly PaymentMethod[];
  onBack: () => void;
  /** It is saved. */
  onCreated: (method: PaymentMethod) => void;
  /** Without it linked accounts are only shown. */
  onSelectLinkedAccount?: (account: PaymentMethod) => void;
};

export const NewMethodPage = ({ headerRight, onBack }: NewMethodPageProps) => (
  <ScrollViewWithAnimatedHeader
    title="Create a Payment Method"
    headerRight={headerRight}
    onBackPress={onBack}
  >
    <Text style={styles.text}>Coming soon</Text>
  </ScrollViewWithAnimatedHeader>
);

const styles = createThemedStyles({ text: appStyles.text.body });
