import { useState } from 'react';
import { Text, View } from 'react-native';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { CheckBox } from '@/components/fields/CheckBox';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { checked: boolean; onPress: () => void; hasHelp?: boolean };

/** Replaces the lease's end date. */
export function MonthToMonthCheckBox({ hasHelp, ...props }: Props) {
  const [isExplained, setExplained] = useState(false);
  return (
    <View>
      <View style={styles.row}>
        <CheckBox {...props} isCheckboxSquare title="I am on a month to month lease" style={styles.box} />
        {hasHelp && (
          <TouchableImage
            imageSource="help-circle-outline"
            accessibilityLabel="About the end of the lease"
            aria-expanded={isExplained}
            onPress={() => setExplained(!isExplained)}
            imageStyle={styles.help}
          />
        )}
      </View>
      {isExplained && (
        <View style={styles.bubble}>
          <Text style={styles.text}>To setup an end date, uncheck this box to add your lease end date.</Text>
          <Text style={styles.text}>To setup reporting without an end date, leave this box checked.</Text>
        </View>
      )}
    </View>
  );
}

const { radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  box: { flex: 1 },
  help: { width: 24, height: 24, tintColor: theme.primaryText },
  bubble: { padding: space.m, gap: space.s, borderRadius: radius.m, backgroundColor: theme.accentLight15 },
  text: text.small,
});
