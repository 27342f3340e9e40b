import type { Facility } from '@core/api/types';

const compareNames = (one = '', other = '') => {
  const [first, second] = [one.toUpperCase(), other.toUpperCase()];
  if (first === second) return 0;
  return first > second ? 1 : -1;
};

/** Pinned amenities first, then by name. */
export function orderAmenities(facilities: readonly Facility[], pinned: readonly string[]): Facility[] {
  const isPinned = ({ facilityUuid }: Facility) => pinned.includes(facilityUuid);
  return [...facilities].sort(
    (one, other) => Number(isPinned(other)) - Number(isPinned(one)) || compareNames(one.name, other.name),
  );
}
