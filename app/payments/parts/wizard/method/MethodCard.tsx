import { Text, View } from 'react-native';
import type { PaymentMethod } from '@core/api/types';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { cardNetworks } from '@/vocabulary/appConstants';

type Props = { method: PaymentMethod; small?: boolean };

const getColor = (network: string | undefined) => {
  switch (network) {
    case cardNetworks.VISA:
      return appStyles.color.primaryBright;
    case cardNetworks.MASTERCARD:
      return appStyles.theme.getAccentDark25();
    default:
      return appStyles.color.doveGray;
  }
};

/** What is printed on the card. */
function getFace(method: PaymentMethod) {
  switch (method.__typename) {
    case 'BankAccount':
      return { name: method.bankName, lastFour: method.lastFour, icon: 'business-outline' } as const;
    case 'CreditCard':
    case 'DebitCard':
      return { name: method.network, lastFour: method.lastFour, icon: 'card-outline' } as const;
    default:
      return { name: 'PayPal', icon: 'logo-paypal' } as const;
  }
}

/** A saved method drawn as a card or a check. */
export function MethodCard({ method, small }: Props) {
  const {
    name,
    lastFour,
    icon,
  }: { name?: string; lastFour?: string; icon: React.ComponentProps<typeof Icon>['name'] } = getFace(method);
  const isCard = 'network' in method;
  const color = isCard ? 'white' : appStyles.theme.getPrimaryDark25();
  return (
    <View
      aria-hidden
      style={[
        styles.card,
        isCard ? { backgroundColor: getColor(method.network) } : styles.check,
        small && styles.small,
      ]}
    >
      <View style={styles.line}>
        <Text numberOfLines={appStyles.oneLine} style={[styles.name, { color }]}>
          {name}
        </Text>
        {!small && <Icon name={icon} size={28} color={color} />}
      </View>
      {!!lastFour && (
        <Text style={[styles.digits, small && styles.name, { color }]}>{`•••• ${lastFour}`}</Text>
      )}
    </View>
  );
}

const { dimension, radius, size, space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: {
    alignSelf: 'stretch',
    justifyContent: 'space-between',
    minHeight: Math.min(180, 0.19 * dimension.fullHeight),
    padding: space.m,
    borderRadius: radius.m,
  },
  check: { borderWidth: size.thinLine, borderColor: theme.line2, backgroundColor: theme.accentLight15 },
  small: { alignSelf: 'flex-start', width: 132, minHeight: 76, padding: space.s, borderRadius: radius.s },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.s },
  name: { ...text.label, flexShrink: 1 },
  digits: { ...text.sectionTitle, letterSpacing: 2 },
});
