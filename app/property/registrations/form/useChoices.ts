import type { Choices, Id } from '@core/api/types';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';

export type LoadChoices = (propertyId: Id) => Promise<Choices | undefined>;

const none: Choices = {};

/** What the property lets the resident choose from. Without it the field stays empty and the form can be sent. */
export function useChoices(load: LoadChoices): Choices {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  return useServerData(() => load(propertyId)).data ?? none;
}
