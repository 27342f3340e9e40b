import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** Lies over the top edge of the conversation. */
export const StatusBar = ({ text }: { text: string }) => (
  <Text role="status" numberOfLines={1} style={styles.bar}>
    {text}
  </Text>
);

const { color, space, text } = appStyles;
const styles = createThemedStyles({
  bar: {
    ...text.tag,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingVertical: space.xs,
    textAlign: 'center',
    color: appStyles.readableOn(color.chatStatusBarBg),
    backgroundColor: color.chatStatusBarBg,
  },
});
