import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { ReadMore } from '@/components/cards/ReadMore';
import { appStyles, createThemedStyles } from '@/theme';
import { string } from '@core/utils/string';
import { ExitButton } from '../ExitButton';

type Props = {
  /** A text of the property's company that the resident agrees to. */
  memo?: string;
  /** What the resident confirms with the button. */
  text: string;
  buttonText: string;
  onPress: () => void;
  isLoading?: boolean;
};

/** The text that the resident confirms, and the button. */
export const PaymentConfirmation = ({ memo, text, buttonText, onPress, isLoading }: Props) => (
  <View style={styles.block}>
    {!!memo && <Memo text={memo} />}
    <Text style={styles.text}>{text}</Text>
    <SolidButton text={buttonText} width={WIDTH} isLoading={isLoading} onPress={onPress} />
    <ExitButton />
  </View>
);

const LONGEST = 500;

/** A text of the property's company, with "Read more" when it is long. */
export const Memo = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <View style={styles.memo}>
    <Text style={[styles.text, style]}>{string.shortenAndFormatString(text, LONGEST)}</Text>
    {text.length > LONGEST && <ReadMore text={text} />}
  </View>
);

const { dimension, space, text } = appStyles;
const WIDTH = dimension.fullWidth - 2 * space.l;
const styles = createThemedStyles({
  block: { gap: space.m },
  memo: { gap: space.s },
  text: text.body,
});
