import { CheckBox } from '@/components/fields/CheckBox';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  title: string;
  checked: boolean;
  onPress: () => void;
  /** For two buttons in a row. With large text they wrap. */
  small?: boolean;
};

/** A choice in the form of a pill. */
export const CheckBoxButton = ({ small, ...props }: Props) => (
  <CheckBox {...props} style={[styles.pill, small && styles.small, props.checked && styles.checked]} />
);

const { radius, space, theme } = appStyles;
const styles = createThemedStyles({
  pill: {
    paddingHorizontal: space.m,
    borderWidth: 2,
    borderColor: theme.line2,
    borderRadius: radius.round,
  },
  small: { flexGrow: 1, minWidth: '45%' },
  checked: { borderColor: theme.accentLight15, backgroundColor: theme.accentLight15 },
});
