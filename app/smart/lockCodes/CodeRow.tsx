import { ActivityIndicator, Text, View } from 'react-native';
import { DateTime } from 'luxon';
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

function getState({ confirmed, expiration }: CodeItem): string {
  if (!confirmed) return ' - pending';
  return expiration ? ` - expires ${DateTime.fromSeconds(expiration).toFormat('L/d')}` : '';
}

/** Shows the buttons that the resident has permission for, or the status while a change is under way. */
export function CodeRow({ code, status, onEdit, onExtend, onDelete }: Props) {
  const { confirmed, text } = code;
  const { getAccent, getError, getPrimary, getPrimaryText } = appStyles.theme;
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: confirmed ? getPrimary() : getAccent() }]} />
      <Text numberOfLines={appStyles.oneLine} style={styles.text}>
        <Text style={confirmed ? styles.code : styles.pending}>{text}</Text>
        <Text style={confirmed ? styles.state : styles.pending}>{getState(code)}</Text>
      </Text>
      {status ? (
        <>
          <Text aria-live="polite" style={styles.state}>
            {status}
          </Text>
          <ActivityIndicator size="small" color={getPrimaryText()} />
        </>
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
    <Icon name={icon} size={20} color={isOff ? appStyles.color.lightDisabledColor : color} />
  </Touchable>
);

const { dimension, space, text, theme } = appStyles;
const DOT = 0.008 * dimension.fullHeight;

const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: appStyles.touchTarget },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, marginRight: 0.014 * dimension.fullWidth },
  text: { flex: 1 },
  code: { ...text.label, fontVariant: ['tabular-nums'] },
  state: text.small,
  pending: { ...text.label, color: theme.text2 },
  /** The margin aligns the last icon with the separator lines. */
  actions: { flexDirection: 'row', marginRight: -0.2 * appStyles.touchTarget },
  action: {
    width: 0.8 * appStyles.touchTarget,
    height: appStyles.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
