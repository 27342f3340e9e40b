import { useEffect, useRef, useState } from 'react';
import { api } from '@core/api';
import type { FacilityAvailability, Id } from '@core/api/types';
import type { Day } from '@core/utils/days';
import { useAppSelector } from '@/store/hooks';
import type { ServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { useReservationData } from '../parts/useReservationData';

export type Schedule = {
  /** `undefined` until a day was picked: the service chooses the first one. */
  picked?: Day;
  pick: (day: Day) => void;
  availability: ServerData<FacilityAvailability>;
};

/** The amenity's availability on the picked day. It needs only the id, so it loads together with the amenity. */
export function useSchedule(amenityId: Id): Schedule {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const [picked, pick] = useState<Day>();
  const { data, error, isLoading, refetch } = useReservationData(
    async () => ({ picked, ...(await api.getAmenityAvailability(propertyId, amenityId, picked)) }),
    appMessages.failedToFetchAmenityDetails,
  );
  const asked = useRef(picked);
  useEffect(() => {
    if (asked.current === picked) return;
    asked.current = picked;
    void refetch();
  }, [picked, refetch]);

  const isOfThatDay = data?.picked === picked;
  const availability = { data: isOfThatDay ? data : undefined, isLoading: isLoading || !error, refetch };
  return { picked, pick, availability };
}
