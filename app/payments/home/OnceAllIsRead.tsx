import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppSelector } from '@/store/hooks';
import { shownAtHome, sources } from '../state/reading';
import { getPayments } from '../state/selectors';

/**
 * Renders what lies below the balance once every request for it has succeeded or failed. Otherwise it would move with
 * each answer, just when the resident wants to press something. Once rendered, it stays.
 */
export function OnceAllIsRead({ children }: { children: ReactNode }) {
  const isAnswered = useAppSelector((state) => {
    const payments = getPayments(state);
    return shownAtHome.every((kind) => payments.failed[kind] || sources[kind].get(payments) !== undefined);
  });
  const [isShown, setShown] = useState(isAnswered);
  if (isAnswered && !isShown) setShown(true);
  if (isShown) return children;
  return (
    <View style={styles.dots}>
      <JumpingDots />
    </View>
  );
}

const styles = { dots: { height: 120 } };
