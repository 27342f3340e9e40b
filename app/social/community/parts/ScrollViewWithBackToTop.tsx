import { useRef, type PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';
import { appStyles } from '@/theme';
import { useBackToTop } from './BackToTop';

export function ScrollViewWithBackToTop({ children }: PropsWithChildren) {
  const view = useRef<ScrollView>(null);
  const { footer, onContentSizeChange } = useBackToTop(() => view.current?.scrollTo({ y: 0 }));
  return (
    <ScrollView
      ref={view}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={onContentSizeChange}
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
