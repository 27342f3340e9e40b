import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Layer } from '@core/views/overlays/Layer';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';
import type { AutopayRow } from '../rules/autopays';
import type { AutopayChoice } from '../state/autopays';

type Action = AutopayChoice['action'];

type Props = {
  autopay: AutopayRow;
  allowSkip?: boolean;
  allowCancel?: boolean;
  /** The chosen action. */
  action?: Action;
  /** Without an action the choice is removed. */
  onChoose: (action?: Action) => void;
};

/** An autopay that can be skipped or cancelled. */
export function AutopayItem({ autopay, allowSkip, allowCancel, action, onChoose }: Props) {
  const { skipped, nextPayment, frequency, endDate, paymentMethod, total } = autopay;
  return (
    <View>
      <Layer covered={!!action} style={styles.card}>
        <View style={styles.row}>
          <Icon name="cash-outline" color={appStyles.theme.getPrimaryText()} />
          <View style={styles.texts}>
            <Text style={styles.title}>Auto Payment Details</Text>
            <Text style={styles.text}>{skipped ? 'Skipped' : `will run on ${nextPayment}`}</Text>
          </View>
          <View style={styles.total}>
            <Text style={styles.text}>Total</Text>
            <Text style={styles.title}>{total}</Text>
          </View>
        </View>
        <Line />
        <View style={styles.row}>
          <View style={styles.texts}>
            <Text style={styles.text}>{frequency}</Text>
            <Text style={styles.text}>{endDate}</Text>
            <Text style={styles.text}>{`Paid with ${paymentMethod}`}</Text>
          </View>
          <View style={styles.actions}>
            {allowSkip && !skipped && (
              <ActionButton
                icon="return-up-forward"
                text="Skip"
                method={paymentMethod}
                onPress={() => onChoose('skip')}
              />
            )}
            {allowCancel && (
              <ActionButton
                icon="close-circle-outline"
                text="Cancel"
                method={paymentMethod}
                onPress={() => onChoose('cancel')}
              />
            )}
          </View>
        </View>
      </Layer>
      {action && (
        <View style={styles.veil}>
          <Chip action={action} method={paymentMethod} onRemove={() => onChoose()} />
        </View>
      )}
    </View>
  );
}

type ActionButtonProps = { icon: IconName; text: string; method: string; onPress: () => void };

const ActionButton = ({ icon, text: label, method, onPress }: ActionButtonProps) => (
  <Touchable accessibilityLabel={`${label} ${method}`} onPress={onPress} style={styles.action}>
    <Icon name={icon} size={18} color={appStyles.theme.getPrimaryText()} />
    <Text style={styles.actionText}>{label}</Text>
  </Touchable>
);

const chips = {
  skip: { text: 'Skip this autopay', backgroundColor: appStyles.color.footerNote },
  cancel: { text: 'Cancel this autopay', backgroundColor: appStyles.color.red500 },
};

type ChipProps = { action: Action; method: string; onRemove: () => void };

const Chip = ({ action, method, onRemove }: ChipProps) => (
  <View style={[styles.chip, { backgroundColor: chips[action].backgroundColor }]}>
    <Text style={styles.chipText}>{chips[action].text}</Text>
    <TouchableImage
      imageSource="close-circle"
      accessibilityLabel={`Don’t ${action} ${method}`}
      onPress={onRemove}
      imageStyle={styles.cross}
    />
  </View>
);

const { color, radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: { gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: theme.background },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  texts: { flex: 1 },
  title: text.cardTitle,
  text: text.small,
  total: { alignItems: 'flex-end' },
  actions: { gap: space.s },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: appStyles.touchTarget,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: color.screenBg,
  },
  actionText: { ...text.label, color: theme.primaryText },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
  },
  chipText: { ...text.label, color: color.text1 },
  cross: { width: 22, height: 22, tintColor: color.text1 },
});
