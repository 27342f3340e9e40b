import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** Long ones stand in the page. */
  title?: string;
  onClose: () => void;
};

/** The upper edge of what fills the screen: what it is, and the way out of it. */
export function TitleBar({ title, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top, minHeight: top + HEADER }]}>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <TouchableImage
        imageSource="close"
        accessibilityLabel="Close"
        onPress={onClose}
        imageStyle={styles.cross}
      />
    </View>
  );
}

const { color, size, space, text, theme } = appStyles;
const CROSS = 28;
const HEADER = appStyles.getHeaderHeightWithoutStatusBar();
const styles = createThemedStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.s,
    paddingLeft: space.m + CROSS + space.s, // the title stands in the middle of the screen
    paddingRight: space.m,
    borderBottomWidth: size.thinLine,
    borderColor: theme.line2,
    backgroundColor: color.screenBg,
  },
  title: { ...text.sectionTitle, flex: 1, textAlign: 'center' },
  cross: { width: CROSS, height: CROSS, tintColor: theme.text2 },
});
