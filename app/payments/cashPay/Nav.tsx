import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  backButtonText?: string;
  /** Without it there is no help. */
  onHelpPress?: () => void;
};

/** The bar above the screens of cash pay. */
export function Nav({ backButtonText, onHelpPress }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <HeaderBackButton hasText text={backButtonText} />
      {onHelpPress && (
        <TouchableImage
          imageSource="help-circle-outline"
          accessibilityLabel="How to use Cash Pay"
          onPress={onHelpPress}
          imageStyle={styles.help}
        />
      )}
    </View>
  );
}

const { color, space, theme } = appStyles;
const styles = createThemedStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: appStyles.getHeaderHeightWithoutStatusBar(),
    paddingLeft: space.s,
    paddingRight: space.m,
    backgroundColor: color.screenBg,
  },
  help: { width: 28, height: 28, tintColor: theme.primaryText },
});
