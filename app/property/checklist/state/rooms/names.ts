import type { ChecklistCategory } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import type { ChecklistRoom } from './readRooms';

type Rooms = readonly ChecklistRoom[];

const plain = (name: string) => name.trim().toLowerCase();

export const isNameTaken = (rooms: Rooms, name: string) =>
  rooms.some(({ category }) => plain(category) === plain(name));

/** "Bedroom # 3" where there are two of them. */
export const proposeName = (rooms: Rooms, { id, category }: ChecklistCategory) =>
  `${category} # ${rooms.filter(({ categoryId }) => categoryId && sameId(categoryId, id)).length + 1}`;
