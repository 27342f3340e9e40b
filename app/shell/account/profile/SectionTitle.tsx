import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
);

const { dimension, font, space, theme } = appStyles;
const styles = createThemedStyles({
  title: {
    paddingHorizontal: 0.07 * dimension.fullWidth,
    paddingTop: space.l,
    paddingBottom: space.s,
    fontFamily: font.type.semiBold,
    fontSize: font.size.m,
    color: theme.text1,
  },
});
