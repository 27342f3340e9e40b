import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  title: {
    ...text.sectionTitle,
    paddingHorizontal: appStyles.edge,
    paddingTop: space.l,
    paddingBottom: space.s,
  },
});
