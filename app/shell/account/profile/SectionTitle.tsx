import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
);

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  title: {
    ...text.sectionTitle,
    paddingHorizontal: 0.07 * dimension.fullWidth,
    paddingTop: space.l,
    paddingBottom: space.s,
  },
});
