import { useRef } from 'react';
import { Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '@core/hooks/useKeyboardHeight';
import { Touchable } from '@core/views/buttons/Touchable';
import { useGrowth } from '@core/views/fields/growth';
import { keepsFocus } from '@core/views/fields/keyStrokes';
import { Icon } from '@core/views/pictures/Icon';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { textsAction } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** From `fieldOf`. What is typed is kept under this name until it has arrived. */
  field: string;
  placeholder: string;
  /** In place of the icon. */
  buttonText?: string;
  /** Sends the text without the blanks at its ends, and blanks alone not at all. */
  trims?: boolean;
  onSend: (text: string) => void;
};

/** The field at the bottom of a screen in which residents write to others. It grows with its text up to a limit. */
export function Composer({ field, placeholder, buttonText, trims, onSend }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const isTyping = useKeyboardHeight() > 0;
  const { words: text, isUnsent } = useAppSelector((state) => textsSelector.getDraft(state, field));
  const input = useRef<TextInput>(null);
  const growth = useGrowth(input, { text, grows: true, maxHeight: MAX_HEIGHT });
  const words = trims ? text.trim() : text;
  const change = (typed: string) => void dispatch(textsAction.writeDraft(field, typed));

  function send() {
    change('');
    onSend(words);
  }
  const { getPrimary, getLine1, getText2, getPrimaryText } = appStyles.theme;
  return (
    <View style={[styles.bar, { paddingBottom: space.s + (isTyping ? 0 : bottom) }]}>
      {isUnsent && (
        <Text role="alert" style={styles.notice}>
          Not sent
        </Text>
      )}
      <View style={styles.row}>
        <TextInput
          {...growth}
          ref={input}
          multiline
          value={text}
          onChangeText={change}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={getText2()}
          selectionColor={getPrimary()}
          style={[styles.field, noOutline]}
        />
        <Touchable
          {...keepsFocus}
          accessibilityLabel={buttonText ?? 'Send'}
          disabled={!words}
          onPress={send}
          style={styles.button}
        >
          {buttonText ? (
            <Text style={[styles.buttonText, { color: words ? getPrimaryText() : getText2() }]}>
              {buttonText}
            </Text>
          ) : (
            <Icon name="send" size={22} color={words ? getPrimaryText() : getLine1()} />
          )}
        </Touchable>
      </View>
    </View>
  );
}

const noOutline: object = { outlineStyle: 'none' };

const { color, space, text, theme, touchTarget } = appStyles;
const MAX_HEIGHT = 6 * text.body.lineHeight;

const styles = createThemedStyles({
  bar: {
    paddingTop: space.s,
    paddingLeft: space.m,
    paddingRight: space.xs,
    borderTopWidth: 1,
    borderTopColor: theme.line2,
    backgroundColor: color.screenBg,
  },
  notice: { ...text.small, marginLeft: space.m, marginBottom: space.xs, color: theme.errorText },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  field: {
    ...text.body,
    flex: 1,
    minHeight: touchTarget,
    maxHeight: MAX_HEIGHT,
    paddingVertical: (touchTarget - text.body.lineHeight) / 2,
    paddingHorizontal: space.m,
    borderRadius: touchTarget / 2,
    color: theme.text1,
    backgroundColor: theme.background,
  },
  button: { minWidth: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
  buttonText: { ...text.label, ...text.strong, marginHorizontal: space.s },
});
