import { Pressable, Text, View } from 'react-native';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import type { MessageType } from '@/store/message/actions';
import type { BarMessage } from '@/store/message/messageBar';
import { appStyles, createThemedStyles } from '@/theme';

const { dimension, text, theme, touchTarget } = appStyles;

const looks: Record<MessageType, { getColor: () => string; icon: IconName }> = {
  success: { getColor: theme.getSuccess, icon: 'checkmark-circle' },
  warning: { getColor: theme.getWarning, icon: 'alert-circle' },
  error: { getColor: theme.getError, icon: 'close-circle' },
};

type Props = { message: BarMessage; hideMessage: () => void };

export function Message({ message: { text, type }, hideMessage }: Props) {
  const { getColor, icon } = looks[type];
  const color = getColor();
  return (
    <View style={[styles.message, !theme.isDefault() && styles.neutral]}>
      <Pressable accessible={false} tabIndex={-1} onPress={hideMessage} style={styles.area}>
        <Icon name={icon} size={Math.max(20, 0.045 * dimension.fullWidth)} color={color} />
        <Text style={[styles.text, !theme.isDefault() && styles.neutralText]}>{text}</Text>
      </Pressable>
      <Touchable
        testID="closeMessage"
        accessibilityLabel="Close"
        onPress={hideMessage}
        style={[styles.close, { backgroundColor: color }]}
      >
        <Icon name="close" size={20} color={appStyles.readableOn(color)} />
      </Touchable>
    </View>
  );
}

const styles = createThemedStyles({
  message: {
    flexDirection: 'row',
    width: 0.9 * dimension.fullWidth,
    minHeight: appStyles.getHeaderHeightWithoutStatusBar(),
    borderRadius: appStyles.radius.s,
    overflow: 'hidden',
    backgroundColor: theme.primary,
    ...appStyles.raisedStyle,
  },
  neutral: { backgroundColor: 'white' },
  area: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  text: {
    ...text.label,
    flex: 1,
    color: 'white',
  },
  neutralText: { color: theme.text1 },
  close: { width: touchTarget, alignItems: 'center', justifyContent: 'center' },
});
