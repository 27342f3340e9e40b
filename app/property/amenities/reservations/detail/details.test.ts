import type { Facility } from '@core/api/types';
import { getDetails } from './details';

const read = (facility: Partial<Facility>) =>
  getDetails({ facilityUuid: 'one', ...facility }).map(({ label = '', text = '' }) =>
    `${label} ${text}`.trim(),
  );

test('a place that is let as a whole', () => {
  const terrace: Partial<Facility> = {
    amenityType: 'space',
    reservationType: 'fullFacility',
    rsvpRequired: true,
    minDuration: 60,
    duration: 120,
    maxReservationsPerDay: 1,
    totalOccupancy: 12,
    schedule: { sun: { startTime: 1000, endTime: 1200 }, mon: { startTime: 900, endTime: 2130 } },
  };
  expect(read(terrace)).toEqual([
    'Operating Hours: 9 am - 9:30 pm',
    'Reservation Required: Yes',
    'Each reservation is for a minimum of 1 hour and a maximum of 2 hours.',
    'Please only make 1 reservation per day.',
    'Guests Allowed: Yes',
    'You may bring up to 12 people, including yourself',
    'Total Occupancy: 12',
  ]);
  const unlimited = read({ ...terrace, maxReservationsPerDay: 'unlimited' });
  expect(unlimited.join()).not.toContain('per day');
  expect(unlimited).toContain('Total Occupancy: 12');
});

test('an item for one person, and a place with something extra', () => {
  expect(read({ amenityType: 'item', maxPeoplePerReservation: 1, reservationLimit: 3 })).toEqual([
    'Reservation Required: No',
    'Total Available: 3',
  ]);
  expect(read({ amenityType: 'space', resources: { name: 'Cabana', count: 2 } })).toEqual([
    'Reservation Required: No',
    'Extra Reservable Space: Cabana (2)',
    'Guests Allowed: No',
  ]);
});
