import type { Facility } from '@core/api/types';
import { commonHelpers } from '@/vocabulary/commonHelpers';

/** The label is shown in bold before the text. */
export type Paragraph = { label?: string; text?: string };

const { formatMilitaryTime, getFriendlyDurationString } = commonHelpers;

const isNumber = (value: unknown): value is number => typeof value === 'number';
const duration = (minutes = 0) => getFriendlyDurationString(minutes);

/** Shows Monday's hours for the whole week. */
function getHours({ schedule = {} }: Facility): Paragraph[] {
  const { startTime, endTime } = schedule.mon ?? Object.values(schedule)[0] ?? {};
  if (startTime === undefined || endTime === undefined) return [];
  return [
    { label: 'Operating Hours:', text: `${formatMilitaryTime(startTime)} - ${formatMilitaryTime(endTime)}` },
  ];
}

function getRules(facility: Facility): Paragraph[] {
  const { reservationType, maxReservationsPerDay: perDay } = facility;
  const length =
    reservationType === 'fullFacility'
      ? `Each reservation is for a minimum of ${duration(facility.minDuration)} and a maximum of ${duration(facility.duration)}.`
      : `Each reservation is for ${duration(facility.duration)}`;
  if (!isNumber(perDay)) return [{ text: length }];
  const reservations = perDay > 1 ? 'reservations' : 'reservation';
  return [{ text: length }, { text: `Please only make ${perDay} ${reservations} per day.` }];
}

export function getDetails(facility: Facility): Paragraph[] {
  const { amenityType, description, resources, rsvpRequired, totalOccupancy } = facility;
  const isSpace = amenityType === 'space';
  const { count = 0, name: resource } = resources ?? {};
  const people =
    (facility.reservationType === 'fullFacility' ? totalOccupancy : facility.maxPeoplePerReservation) ?? 0;
  const total = isSpace ? totalOccupancy : facility.reservationLimit;
  return [
    ...getHours(facility),
    ...(description ? [{ text: description }] : []),
    { label: 'Reservation Required:', text: rsvpRequired ? 'Yes' : 'No' },
    ...(rsvpRequired ? getRules(facility) : []),
    ...(resource
      ? [{ label: 'Extra Reservable Space:', text: count > 1 ? `${resource} (${count})` : resource }]
      : []),
    ...(isSpace ? [{ label: 'Guests Allowed:', text: people > 1 ? 'Yes' : 'No' }] : []),
    ...(people > 1 ? [{ text: `You may bring up to ${people} people, including yourself` }] : []),
    ...(isNumber(total)
      ? [{ label: isSpace ? 'Total Occupancy:' : 'Total Available:', text: String(total) }]
      : []),
  ];
}
