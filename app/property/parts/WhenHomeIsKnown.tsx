import type { PropsWithChildren } from 'react';
import { createHasFailedSelector } from '@core/store/status';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { unitAction } from '@/store/unit/actions';

const hasFailed = createHasFailedSelector('UNIT');

/** For screens whose requests need the property's id: a link can open them before the unit was read. */
export function WhenHomeIsKnown({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector((state) => state.unit.property?.id !== undefined);
  const isMissing = useAppSelector(hasFailed);
  if (isKnown) return children;
  return isMissing ? <TryAgain onRetry={() => dispatch(unitAction.fetchUnit())} /> : <JumpingDots />;
}
