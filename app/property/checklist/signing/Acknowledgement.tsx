import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

const paragraphs = [
  'Unless this checklist notes otherwise, every item in the home is taken to be in good condition and in working order. I have inspected and tested the items that keep the home safe, and they work except as noted. The home is safe and sanitary and in good condition, and I found no signs of bedbugs or other pests. By signing I accept this checklist as part of my rental agreement, and as an accurate record of the condition of the premises by which any refund due to me at move-out is decided.',
  'By signing electronically and pressing “Submit” I sign this agreement electronically. My electronic signature is the legal equivalent of my handwritten signature, and I consent to be bound by the terms of this agreement.',
];

/** The text that the resident signs. `children` is the checkbox that confirms it. */
export const Acknowledgement = ({ children }: PropsWithChildren) => (
  <View style={styles.texts}>
    <Text role="heading" style={styles.heading}>
      Acknowledgement:
    </Text>
    {paragraphs.map((paragraph) => (
      <Text key={paragraph} style={styles.paragraph}>
        {paragraph}
      </Text>
    ))}
    {children}
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  texts: { gap: space.m, paddingHorizontal: appStyles.edge, paddingVertical: space.l },
  heading: text.sectionTitle,
  paragraph: text.body,
});
