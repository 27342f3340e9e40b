import { useState } from 'react';
import { api } from '@core/api';
import type { Facility, FacilityAvailability, Id } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import type { Day } from '@core/utils/days';
import { useAppSelector } from '@/store/hooks';
import type { ServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { getToday } from '../parts/clock';
import { useReservationData } from '../parts/useReservationData';

export type Schedule = {
  /** `undefined` until a day is picked, and once that day is over. Then the service chooses the first day. */
  picked?: Day;
  pick: (day: Day) => void;
  availability: ServerData<FacilityAvailability>;
};

/** The amenity's availability on the picked day. It needs only the id, so it loads together with the amenity. */
export function useSchedule(amenityId: Id, amenity: Facility | undefined): Schedule {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const [lastPicked, pick] = useState<Day>();
  const today = getToday(amenity ?? {}, useNow());
  const picked = lastPicked && lastPicked >= today ? lastPicked : undefined;
  const { data, hasFailed, refetch } = useReservationData(
    async () => ({ picked, ...(await api.getAmenityAvailability(propertyId, amenityId, picked)) }),
    appMessages.failedToFetchAmenityDetails,
    picked,
  );
  const isOfThatDay = data?.picked === picked;
  const availability = { data: isOfThatDay ? data : undefined, hasFailed, refetch };
  return { picked, pick, availability };
}
