import { Text } from 'react-native';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles, createThemedStyles } from '@/theme';
import { Bar } from './Bar';

type Props = {
  /** Short: long titles belong into the page. */
  title?: string;
  onClose: () => void;
};

/** The title and close button of a full-screen view. */
export const TitleBar = ({ title, onClose }: Props) => (
  <Bar>
    <Text role={title ? 'heading' : undefined} maxFontSizeMultiplier={1.2} style={styles.title}>
      {title}
    </Text>
    <TouchableImage
      imageSource="close"
      accessibilityLabel="Close"
      onPress={onClose}
      imageStyle={styles.cross}
    />
  </Bar>
);

const { space, text, theme } = appStyles;
const CROSS = 28;
const styles = createThemedStyles({
  title: {
    ...text.sectionTitle,
    flex: 1,
    marginLeft: CROSS + space.s,
    marginRight: space.s,
    textAlign: 'center',
  },
  cross: { width: CROSS, height: CROSS, tintColor: theme.text2 },
});
