import { Text, View } from 'react-native';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import type { PlaidItemType } from '../../parts/bankLink/items';
import { useReauthorization } from '../../parts/bankLink/useReauthorization';
import type { ReauthAutoPay } from '../../rules/reauth';

export type ReauthHandlers = {
  handleSuccess: (newItem: PlaidItemType, item: PlaidItemType) => void;
  handleExit: () => void;
};

type Props = ReauthHandlers & { autoPay: ReauthAutoPay; index: number; disabled: boolean };

export function ReauthAutoPayCard({ autoPay, index, disabled, handleSuccess, handleExit }: Props) {
  const { nextRun, total, account, ...item } = autoPay;
  const [open, isOpen] = useReauthorization({
    item,
    onSuccess: handleSuccess,
    onExit: handleExit,
    onReject: handleExit,
  });
  const isOff = disabled || isOpen;
  const color = isOff ? appStyles.theme.getLine1() : undefined;
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text style={styles.title}>{`Auto Payment ${index}`}</Text>
        <Text style={styles.text}>{`Next run: ${nextRun}`}</Text>
        <Text style={styles.text}>{total ? `Total ${total}` : 'Variable Amount'}</Text>
        <Text style={styles.text}>{`Paid with ${account}`}</Text>
      </View>
      <UnderlinedTextButton
        text="Reauthorize"
        accessibilityLabel={`Reauthorize Auto Payment ${index}`}
        disabled={isOff}
        onPress={open}
        textStyle={color ? { color } : undefined}
        underlinedColor={color}
      />
    </View>
  );
}

const { color: palette, radius, space, text } = appStyles;
const styles = createThemedStyles({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginBottom: space.s,
    padding: space.m,
    borderWidth: 1,
    borderColor: palette.line4,
    borderRadius: radius.s,
  },
  texts: { flex: 1 },
  title: text.label,
  text: text.small,
});
