import type { PropsWithChildren } from 'react';
import { createHasFailedSelector } from '@core/store/status';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useStoreData } from '@/store/hooks/server';
import { unitAction } from '@/store/unit/actions';

const hasFailed = createHasFailedSelector('UNIT');

/** Its children can rely on the unit's record. */
export function WhenHomeIsKnown({ children }: PropsWithChildren) {
  const propertyId = useStoreData({
    get: ({ unit }) => unit.property?.id,
    hasFailed,
    fetch: unitAction.fetchUnit,
  });
  return (
    <WhenLoaded answer={propertyId} failure="Something went wrong.">
      {() => children}
    </WhenLoaded>
  );
}
