import { TouchableImage } from '@/components/buttons/TouchableImage';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { appStyles, createThemedStyles } from '@/theme';
import { Bar } from '../parts/Bar';

type Props = {
  backButtonText?: string;
  /** Without it there is no help button. */
  onHelpPress?: () => void;
};

/** The bar above the screens of cash pay. */
export const Nav = ({ backButtonText, onHelpPress }: Props) => (
  <Bar>
    <HeaderBackButton hasText text={backButtonText} />
    {onHelpPress && (
      <TouchableImage
        imageSource="help-circle-outline"
        accessibilityLabel="How to use Cash Pay"
        onPress={onHelpPress}
        imageStyle={styles.help}
      />
    )}
  </Bar>
);

const styles = createThemedStyles({
  help: { width: 28, height: 28, tintColor: appStyles.theme.primaryText },
});
