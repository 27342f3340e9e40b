import { Text, View } from 'react-native';
import { toDateTime } from '@core/utils/time';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles, createThemedStyles } from '@/theme';
import { type Charge, isCredit } from '../../rules/balance';
import { CurrencyInput } from './CurrencyInput';
import { HelpButton } from '../HelpButton';

type Props = {
  charge: Charge;
  onChange: (id: number, cents: number) => void;
  /** For what may be left out. */
  onRemove?: () => void;
};

/** Edits the amount of one charge. */
export function ChargeInput({ charge, onChange, onRemove }: Props) {
  const { id, label = '', money, locked, updatedDate } = charge;
  const name = onRemove ? `${label} (Optional)` : label;
  return (
    <View style={styles.charge}>
      <View style={styles.name}>
        <Text style={styles.label}>{name}</Text>
        {onRemove ? (
          <TouchableImage
            imageSource="trash-outline"
            accessibilityLabel={`Remove ${label}`}
            onPress={onRemove}
            imageStyle={styles.remove}
          />
        ) : (
          updatedDate && (
            <HelpButton about={label} titleText={`As of ${toDateTime(updatedDate).toFormat('MM/dd/yy')}`} />
          )
        )}
      </View>
      <CurrencyInput
        label={name}
        value={money?.amount ?? 0}
        editable={!locked && !isCredit(charge)}
        onValueChange={(cents) => onChange(id, cents)}
      />
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  charge: appStyles.splitRow,
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  label: { ...text.label, flexShrink: 1 },
  remove: { width: 20, height: 20, tintColor: theme.errorText },
});
