import { DateTime } from 'luxon';
import type { Facility, Reservation } from '@core/api/types';
import type { HistorySection } from '@/components/lists/HistoryList';
import { findFacility, formatTimes, nameDay } from '../parts/reservationText';

export type ReservationRow = {
  id: string;
  circleText: string;
  /** Empty when the amenity is no longer offered. */
  title: string;
  guests: string;
  /** An additional resource, such as a cabana. */
  extra?: string;
  time: string;
  /** Only for stays of several days. */
  until?: string;
};

function toRow(reservation: Reservation, facilities: readonly Facility[]): ReservationRow {
  const { reservationUuid, startDate, endDate, groupSize = 1, includeResource } = reservation;
  const facility = findFacility(facilities, reservation);
  const isStay = facility ? facility.reservationType === 'multiDay' : startDate !== endDate;
  return {
    id: reservationUuid,
    circleText: nameDay(reservation, facility ?? facilities[0], 'LL/dd/yyyy'),
    title: facility?.name ?? '',
    guests: groupSize > 1 ? `${groupSize} Guests` : 'Just Me',
    extra: includeResource ? `Reserved ${facility?.resources?.name ?? ''}`.trim() : undefined,
    time: formatTimes(reservation),
    until: isStay ? `until ${DateTime.fromISO(endDate).toFormat('LLL d')}` : undefined,
  };
}

/** Sections keep the order in which their months first occur. */
export function groupByMonth(
  reservations: readonly Reservation[],
  facilities: readonly Facility[],
): HistorySection<ReservationRow>[] {
  const months = new Map<string, ReservationRow[]>();
  for (const reservation of reservations) {
    const month = reservation.startDate.slice(0, 7);
    months.set(month, [...(months.get(month) ?? []), toRow(reservation, facilities)]);
  }
  return Array.from(months, ([month, data]) => ({ title: DateTime.fromISO(month).toFormat('LLLL'), data }));
}
