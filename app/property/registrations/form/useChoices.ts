import type { Choices, Id } from '@core/api/types';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';

export type LoadChoices = (propertyId: Id) => Promise<Choices | undefined>;

/** The choices that the property defines. The form can be sent without them. */
export function useChoices(load: LoadChoices) {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  return useServerData(async () => (await load(propertyId)) ?? {});
}
