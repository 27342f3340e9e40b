import { useRef } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { type SignatureHandle, SignatureView } from './SignatureView';

type Props = {
  hasSignature: boolean;
  /** Called with an empty text when the resident clears it. */
  onChange: (signature: string) => void;
};

/** Must not be inside a scroll view, which would treat strokes as swipes. */
export function SignatureBox({ hasSignature, onChange }: Props) {
  const view = useRef<SignatureHandle>(null);
  function clear() {
    onChange('');
    view.current?.clearSignature();
  }
  return (
    <View style={styles.area}>
      <View style={styles.box}>
        <Text style={styles.hint}>E-Sign here</Text>
        <SignatureView ref={view} onSave={onChange} style={styles.signature} />
      </View>
      <View style={styles.below}>
        {hasSignature && (
          <Touchable hitSlop={appStyles.size.hitSlop} onPress={clear} style={styles.clear}>
            <Text style={styles.clearText}>Clear</Text>
            <Icon name="refresh" size={16} color={appStyles.theme.getErrorText()} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const { color, dimension, radius, space, text, theme, touchTarget } = appStyles;
const styles = createThemedStyles({
  area: { width: 0.8 * dimension.fullWidth },
  box: {
    borderWidth: 1,
    borderColor: theme.line1,
    borderRadius: radius.s,
    backgroundColor: color.screenBg,
    overflow: 'hidden',
  },
  hint: { ...text.small, paddingHorizontal: space.s, paddingTop: space.xs },
  signature: { flex: 0, height: Math.max(100, 0.17 * dimension.fullHeight) },
  below: { height: touchTarget + space.s, alignItems: 'flex-end' }, // keeps its height while "Clear" is hidden
  clear: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: touchTarget },
  clearText: { ...text.label, color: theme.errorText },
});
