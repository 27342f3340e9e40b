import { useState } from 'react';
import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';

const EXPLANATION =
  'The Platform Fee includes costs associated with providing information security, transaction support, compliance, and transaction integration';

type Props = {
  /** The fee in dollars. */
  value?: string;
};

/** The label of the fee, which explains it when pressed. */
export function PlatformFee({ value }: Props) {
  const [isExplained, setExplained] = useState(false);
  const close = () => setExplained(false);
  return (
    <View style={styles.fee}>
      <Touchable
        accessibilityLabel={['Platform Fee', value].filter(Boolean).join(': ')}
        accessibilityHint="Explains what it covers"
        hitSlop={appStyles.size.lineHitSlop}
        onPress={() => setExplained(true)}
        style={styles.row}
      >
        <Text style={styles.text}>Platform Fee</Text>
        <Icon
          name="information-circle-outline"
          size={appStyles.font.size.s}
          color={appStyles.theme.getPrimaryText()}
          style={styles.icon}
        />
        {!!value && <Text style={styles.text}>: {value}</Text>}
      </Touchable>
      <BottomSheetWithButtons
        isVisible={isExplained}
        onBackdropPress={close}
        titleText={EXPLANATION}
        titleTextStyle={styles.explanation}
        buttons={[{ text: 'Ok, Got it', onPress: close }]}
      />
    </View>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  fee: { flexShrink: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  icon: { marginLeft: space.xs },
  text: text.label,
  explanation: text.lead,
});
