import type { PropsWithChildren } from 'react';
import { createHasFailedSelector } from '@core/store/status';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useStoreData } from '@/store/hooks/server';
import { unitAction } from '@/store/unit/actions';

const hasFailed = createHasFailedSelector('UNIT');

/** Renders its children once the resident's unit has been read. */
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
