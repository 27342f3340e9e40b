import { useEffect, useEffectEvent } from 'react';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { ScrollViewWithAnimatedHeader } from '../../parts/ScrollViewWithAnimatedHeader';
import { useIsInSight } from '../../parts/useIsInSight';

/** Where accounts are taken by their bank alone, it is opened at once: each time that the resident comes here, once. */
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
