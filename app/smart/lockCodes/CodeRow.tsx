import { ActivityIndicator, Text, View } from 'react-native';
import { DateTime } from 'luxon';
import { useNow } from '@core/hooks/useNow';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import type { LockCodeStatus } from '../state/lockCodes/reducer';
import type { CodeItem } from '../state/lockCodes/selectors';

type Props = {
  code: CodeItem;
  status?: LockCodeStatus;
  onEdit: () => void;
  onExtend: () => void;
  onDelete: () => void;
};

/** This close to a code's expiration the time is shown as well: a guest may come that day. */
const NEAR_MS = 2 * 24 * 60 * 60_000;

function getState({ confirmed, expiration }: CodeItem, now: number): string {
  if (!confirmed) return ' - pending';
  if (!expiration) return '';
  const left = expiration * 1000 - now;
  const format = Math.abs(left) < NEAR_MS ? 'L/d, h:mm\u00a0a' : 'L/d';
  return ` - ${left > 0 ? 'expires' : 'expired'} ${DateTime.fromSeconds(expiration).toFormat(format)}`;
}

/** Shows the buttons that the resident has permission for, or the status while a change is under way. */
export function CodeRow({ code, status, onEdit, onExtend, onDelete }: Props) {
  const { confirmed, text } = code;
  const state = getState(code, useNow());
  const { getAccent, getError, getPrimary, getPrimaryText } = appStyles.theme;
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={[styles.dot, { backgroundColor: confirmed ? getPrimary() : getAccent() }]} />
        <Text style={styles.text}>
          <Text style={confirmed ? styles.code : styles.pending}>{text}</Text>
          <Text style={confirmed ? styles.state : styles.pending}>{state}</Text>
        </Text>
      </View>
      {status ? (
        <View style={styles.texts}>
          <Text aria-live="polite" style={styles.state}>
            {status}
          </Text>
          <ActivityIndicator aria-hidden size="small" color={getPrimaryText()} />
        </View>
      ) : (
        <View style={styles.actions}>
          {code.update && (
            <Action
              icon="pencil"
              label={`Edit ${text}`}
              isOff={!confirmed}
              color={getPrimaryText()}
              onPress={onEdit}
            />
          )}
          {code.extend && (
            <Action
              icon="time"
              label={`Extend ${text}`}
              isOff={!confirmed}
              color={getPrimaryText()}
              onPress={onExtend}
            />
          )}
          {code.delete && (
            <Action icon="trash" label={`Delete ${text}`} color={getError()} onPress={onDelete} />
          )}
        </View>
      )}
    </View>
  );
}

type ActionProps = { icon: IconName; label: string; color: string; isOff?: boolean; onPress: () => void };

const Action = ({ icon, label, color, isOff = false, onPress }: ActionProps) => (
  <Touchable accessibilityLabel={label} disabled={isOff} onPress={onPress} style={styles.action}>
    <Icon name={icon} size={ICON} color={isOff ? appStyles.color.lightDisabledColor : color} />
  </Touchable>
);

const { dimension, space, splitRow, text, theme, touchTarget } = appStyles;
const DOT = 0.008 * dimension.fullHeight;
const ICON = 20;

const styles = createThemedStyles({
  row: { ...splitRow, columnGap: 0, rowGap: 0, minHeight: touchTarget },
  texts: { flexDirection: 'row', alignItems: 'center', gap: space.s, flexShrink: 1 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  text: { flexShrink: 1 },
  code: { ...text.label, fontVariant: ['tabular-nums'] },
  state: text.small,
  pending: { ...text.label, color: theme.text2 },
  /** The margin aligns the last icon with the separator lines. */
  actions: { flexDirection: 'row', marginLeft: 'auto', marginRight: (ICON - touchTarget) / 2 },
  action: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
});
