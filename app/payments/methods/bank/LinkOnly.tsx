import { useEffect, useEffectEvent } from 'react';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useIsPageShown } from '../../wizard/WizardPages';

/** Where accounts are taken by their bank alone, it is opened at once: each time that the resident comes here, once. */
export function LinkOnly({ onOpen }: { onOpen: () => void }) {
  const isShown = useIsPageShown();
  const open = useEffectEvent(onOpen);
  useEffect(() => {
    if (isShown) open();
  }, [isShown]);
  return <JumpingDots />;
}
