import { useRef, type PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';
import type { Id } from '@core/api/types';
import { appStyles } from '@/theme';
import { useBackToTop } from './BackToTop';

type Props = PropsWithChildren<{
  /**
   * The id of a comment that the resident is adding at the end. The view scrolls to the end when the comment appears,
   * and again when it has been saved: comments of others may have moved it down.
   */
  added?: Id;
}>;

export function ScrollViewWithBackToTop({ children, added }: Props) {
  const view = useRef<ScrollView>(null);
  const shown = useRef(added);
  const { footer, onContentSizeChange } = useBackToTop(() => view.current?.scrollTo({ y: 0 }));
  return (
    <ScrollView
      ref={view}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={(width, height) => {
        onContentSizeChange(width, height);
        if (added !== shown.current) view.current?.scrollToEnd();
        shown.current = added;
      }}
      style={styles.view}
      contentContainerStyle={styles.content}
    >
      {children}
      {footer}
    </ScrollView>
  );
}

const styles = {
  view: { flex: 1, backgroundColor: appStyles.color.screenBg },
  content: { flexGrow: 1 },
} as const;
