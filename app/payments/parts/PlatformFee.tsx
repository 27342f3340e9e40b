import { useState } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';

const EXPLANATION =
  'The Platform Fee includes costs associated with providing information security, transaction support, compliance, and transaction integration';

type Props = {
  /** The fee in dollars. */
  value?: string;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** The label of the fee, which explains it when pressed. */
export function PlatformFee({ value, textStyle, style }: Props) {
  const [isExplained, setExplained] = useState(false);
  const close = () => setExplained(false);
  return (
    <View style={style}>
      <Touchable
        accessibilityLabel={['Platform Fee', value].filter(Boolean).join(': ')}
        accessibilityHint="Tells what it covers"
        hitSlop={appStyles.size.lineHitSlop}
        onPress={() => setExplained(true)}
        style={styles.row}
      >
        <Text style={[styles.text, textStyle]}>Platform Fee</Text>
        <Icon
          name="information-circle-outline"
          size={appStyles.font.size.s}
          color={appStyles.theme.getPrimaryText()}
          style={styles.icon}
        />
        {!!value && <Text style={[styles.text, textStyle]}>: {value}</Text>}
      </Touchable>
      <BottomSheetWithButtons
        isVisible={isExplained}
        onBackdropPress={close}
        onSwipeComplete={close}
        titleText={EXPLANATION}
        titleTextStyle={styles.explanation}
        buttons={[{ text: 'Ok, Got it', onPress: close }]}
      />
    </View>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginLeft: space.xs },
  text: text.label,
  explanation: text.lead,
});
