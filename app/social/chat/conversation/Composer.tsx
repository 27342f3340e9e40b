import { useRef } from 'react';
import { TextInput, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { useGrowth } from '@core/views/fields/growth';
import { keepsFocus } from '@core/views/fields/keyStrokes';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { useReturningText } from '../../useReturningText';

type Props = Parameters<typeof useReturningText>[0] & { onSend: (text: string) => void };

export function Composer({ onSend, ...unsent }: Props) {
  const [text, change] = useReturningText(unsent);
  const field = useRef<TextInput>(null);
  const growth = useGrowth(field, { text, grows: true, maxHeight: MAX_HEIGHT });
  const words = text.trim();

  function send() {
    change('');
    onSend(words);
  }
  const { getPrimary, getLine1, getText2, getPrimaryText } = appStyles.theme;
  return (
    <View style={styles.bar}>
      <TextInput
        {...growth}
        ref={field}
        multiline
        value={text}
        onChangeText={change}
        aria-label="Message"
        placeholder="Message"
        placeholderTextColor={getText2()}
        selectionColor={getPrimary()}
        style={[styles.field, noOutline]}
      />
      <Touchable
        {...keepsFocus}
        accessibilityLabel="Send"
        disabled={!words}
        onPress={send}
        style={styles.button}
      >
        <Icon name="send" size={22} color={words ? getPrimaryText() : getLine1()} />
      </Touchable>
    </View>
  );
}

const noOutline: object = { outlineStyle: 'none' };

const { color, space, text, theme, touchTarget } = appStyles;
const MAX_HEIGHT = 6 * text.body.lineHeight;

const styles = createThemedStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingVertical: space.s,
    paddingLeft: space.m,
    paddingRight: space.xs,
    borderTopWidth: 1,
    borderTopColor: theme.line2,
    backgroundColor: color.screenBg,
  },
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
  button: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
});
