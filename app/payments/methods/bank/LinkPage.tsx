import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appStyles } from '@/theme';
import { CloseButton } from '../../parts/bankLink/PlaidCard';
import { ScrollViewWithAnimatedHeader } from '../../parts/ScrollViewWithAnimatedHeader';

type Props = { title?: string; onClose: () => void; footer?: ReactNode; children: ReactNode };

/** A page of the bank link, with a close button in place of "back". */
export function LinkPage({ onClose, children, ...frame }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ScrollViewWithAnimatedHeader
      {...frame}
      onBackPress={onClose}
      renderHeader={() => (
        <View style={[styles.bar, { paddingTop: top + space.m }]}>
          <CloseButton onPress={onClose} />
        </View>
      )}
    >
      <View style={styles.content}>{children}</View>
    </ScrollViewWithAnimatedHeader>
  );
}

const { space } = appStyles;
const styles = {
  bar: { alignItems: 'flex-end', paddingHorizontal: space.l },
  content: { flexGrow: 1, gap: space.m },
} as const;
