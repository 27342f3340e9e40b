import { DateTime } from 'luxon';
import { api } from '@core/api';
import type { Facility, ReservationQuery } from '@core/api/types';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { getTime } from './clock';

type Bounds = Pick<ReservationQuery, 'minDate' | 'maxDate' | 'limit'>;

export const getDayFromNow = (days: number) => DateTime.now().plus({ days }).toISODate();

/** Returns a function that reads the resident's reservations. The amenities' time zone decides which are past. */
export function useAskReservations(facilities: readonly Facility[]) {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const residentUuid = useAppSelector(authSelector.getUserId);
  return (bounds: Bounds) => {
    const minTime = getTime(facilities[0] ?? {});
    return api.getReservations({ propertyId, residentUuid, minTime, ...bounds });
  };
}
