import { useEffect, useEffectEvent } from 'react';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { ScrollViewWithAnimatedHeader } from '../../parts/ScrollViewWithAnimatedHeader';
import { useIsInSight } from '../../parts/useIsInSight';

/** Opens the bank link by itself, once per visit: for properties that accept linked accounts only. */
export function LinkOnly({ onOpen, onBack }: { onOpen: () => void; onBack: () => void }) {
  const isInSight = useIsInSight();
  const open = useEffectEvent(onOpen);
  useEffect(() => {
    if (isInSight) open();
  }, [isInSight]);
  return (
    <ScrollViewWithAnimatedHeader onBackPress={onBack}>
      <JumpingDots />
    </ScrollViewWithAnimatedHeader>
  );
}
