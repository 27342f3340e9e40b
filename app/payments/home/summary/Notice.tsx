import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  picture: ReactNode;
  title: string;
  titleLines?: number;
  texts?: string[];
  children?: ReactNode;
};

/** Explains the state of the account in place of an amount. */
export const Notice = ({ picture, title, titleLines, texts = [], children }: Props) => (
  <View style={styles.content}>
    {picture}
    <Text role="heading" numberOfLines={titleLines} style={styles.title}>
      {title}
    </Text>
    {texts.map((sentence) => (
      <Text key={sentence} style={styles.text}>
        {sentence}
      </Text>
    ))}
    {children}
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { alignItems: 'center', gap: space.m },
  title: { ...text.dialogTitle, textAlign: 'center' },
  text: { ...text.body, textAlign: 'center' },
});
