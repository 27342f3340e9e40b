import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import type { ChecklistRoom } from './readRooms';

/** The service's numbers. `undefined` or 0: not rated yet. */
export const statuses = { GOOD: 1, REPAIR: 2, DIRTY: 3, NA: 4 } as const;

export const SHORTEST_COMMENT = 5;
export const LONGEST_COMMENT = 160;
export const MOST_PHOTOS = 3;

type Item = Pick<ChecklistAttribute, 'status' | 'comments' | 'images'>;

export const isFine = ({ status }: Item) => status === statuses.GOOD || status === statuses.NA;
export const needsAttention = ({ status }: Item) => status === statuses.REPAIR || status === statuses.DIRTY;

/** Removed photos stay in the list until the service has deleted them. */
export const getShownPhotos = ({ images }: Item): ChecklistPhoto[] =>
  images?.filter(({ isDeleted }) => !isDeleted) ?? [];

export const hasComment = ({ comments }: Item) => (comments ?? '').trimStart().length >= SHORTEST_COMMENT;

/** Repair and Dirty need a comment and a photo. */
export const isComplete = (item: Item) =>
  isFine(item) || (needsAttention(item) && hasComment(item) && getShownPhotos(item).length > 0);

export const countComplete = ({ next_level }: ChecklistRoom) => next_level.filter(isComplete).length;

export const getUnfinishedRooms = (rooms: readonly ChecklistRoom[]) =>
  rooms.filter(({ next_level }) => !next_level.every(isComplete));
