import { useEffect, useRef } from 'react';
import { api } from '@core/api';
import type { Facility } from '@core/api/types';
import type { Day } from '@core/utils/days';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { useReservationData } from '../parts/useReservationData';
import { getToday } from '../parts/clock';
import { readDay } from './facilityDay';

/** The availability on the picked day. Without one the service chooses the day. */
export function useFacilityDay(facility: Facility, picked: Day | undefined) {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const answer = useReservationData(async () => {
    const availability = await api.getAmenityAvailability(propertyId, facility.facilityUuid, picked);
    const first = availability.timeSlots?.[0]?.startDate ?? availability.currentFacilityDate?.date;
    return readDay(facility, availability, picked ?? first ?? getToday(facility));
  }, appMessages.failedToFetchAmenityDetails);

  const { data, refetch } = answer;
  const asked = useRef(picked);
  useEffect(() => {
    if (asked.current === picked) return;
    asked.current = picked;
    void refetch();
  }, [picked, refetch]);
  const isOfThatDay = !picked || data?.day === picked;
  return isOfThatDay ? answer : { ...answer, data: undefined, isFetching: !answer.error };
}
