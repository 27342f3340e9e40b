import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** Short: long titles belong into the page. */
  title?: string;
  onClose: () => void;
};

/** The title and close button of a full-screen view. */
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
    paddingLeft: space.m + CROSS + space.s, // centres the title
    paddingRight: space.m,
    borderBottomWidth: size.thinLine,
    borderColor: theme.line2,
    backgroundColor: color.screenBg,
  },
  title: { ...text.sectionTitle, flex: 1, textAlign: 'center' },
  cross: { width: CROSS, height: CROSS, tintColor: theme.text2 },
});
