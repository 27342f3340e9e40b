import { useState } from 'react';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles } from '@/theme';

const { fullHeight } = appStyles.dimension;

/** Returns a "back to top" button as the footer of content that is higher than the screen. */
export function useBackToTop(scrollToTop: () => void) {
  const [isLong, setLong] = useState(false);
  return {
    onContentSizeChange: (_width: number, height: number) => setLong(height > 0.9 * fullHeight),
    footer: isLong ? (
      <UnderlinedTextButton text="back to top" onPress={scrollToTop} containerStyle={styles.button} />
    ) : null,
  };
}

const styles = {
  button: { alignSelf: 'center', marginTop: 0.02 * fullHeight, marginBottom: 0.05 * fullHeight },
} as const;
