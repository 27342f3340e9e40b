import type { Amenity, AmenityRequest } from '@core/api/types';
import { addressOf } from '../addresses';

const amenity = (id: number, name: string, type: Amenity['type'], description: string): Amenity => ({
  id,
  name,
  type,
  photos: { main: addressOf('pages', `/pictures/card/${name.replaceAll(' ', '-')}`) },
  description,
});

export type ReceivedRequest = AmenityRequest & { amenity_id: number; user_id: number };

/** Amenities of properties without a calendar, where residents send a request to the office. */
export const seedAmenities = () => ({
  amenities: [
    amenity(
      31,
      'Rooftop Lounge',
      'reservable',
      'Sofas, a long table and the best sunset in town. Up to 20 guests. House rules: https://www.example.com/rooftop',
    ),
    amenity(32, 'Guest Suite', 'reservable', 'One queen bed, fresh towels and its own little kitchen.'),
    amenity(33, 'Fitness Room', 'not_reservable', 'Open from 5 AM to 11 PM. Your door code opens it too.'),
    amenity(34, 'Dog Wash', 'not_reservable', 'Warm water, a dryer and treats on the shelf.'),
  ],
  amenity_requests: [] as ReceivedRequest[],
});
