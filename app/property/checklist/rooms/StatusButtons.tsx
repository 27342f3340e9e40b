import { Text, View } from 'react-native';
import type { ChecklistAttribute } from '@core/api/types';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { statuses } from '../state/rooms/items';

type Props = { item: ChecklistAttribute; onChoose: (status: number) => void };

const { radius, space, text, theme, touchTarget } = appStyles;

type Choice = { status: number; label: string; icon: IconName; getColor: () => string };
const choices: readonly Choice[] = [
  { status: statuses.GOOD, label: 'Good', icon: 'checkmark', getColor: theme.getAccent },
  { status: statuses.REPAIR, label: 'Repair', icon: 'build-outline', getColor: theme.getRepair },
  { status: statuses.DIRTY, label: 'Dirty', icon: 'water-outline', getColor: theme.getDirty },
  { status: statuses.NA, label: 'NA', icon: 'remove', getColor: theme.getLine1 },
];

export const StatusButtons = ({ item, onChoose }: Props) => (
  <View role="radiogroup" aria-label={item.attributeName} style={styles.row}>
    {choices.map(({ status, label, icon, getColor }) => {
      const isChosen = item.status === status;
      return (
        <Touchable
          key={status}
          role="radio"
          aria-checked={isChosen}
          accessibilityLabel={label}
          onPress={() => onChoose(status)}
          style={styles.choice}
        >
          <View style={[styles.circle, isChosen && { backgroundColor: getColor(), borderColor: getColor() }]}>
            <Icon name={icon} size={18} color={isChosen ? theme.getText1() : theme.getText2()} />
          </View>
          <Text maxFontSizeMultiplier={MAX_SCALE} style={[styles.label, isChosen && styles.chosen]}>
            {label}
          </Text>
        </Touchable>
      );
    })}
  </View>
);

const SIDE = 36;
/** Four choices have to fit into a row. */
const MAX_SCALE = 1.5;
const WIDTH = touchTarget * Math.min(MAX_SCALE, appStyles.fontScale);
const styles = createThemedStyles({
  row: { flexDirection: 'row' },
  choice: { width: WIDTH, minHeight: touchTarget, alignItems: 'center', gap: space.xs },
  circle: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.line1,
    borderRadius: radius.round,
  },
  label: { ...text.tag, fontSize: 11 },
  chosen: { color: theme.text1 },
});
