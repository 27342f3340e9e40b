import type { WorkerGroup } from '@/store/effects';
import { handInWorkers } from './handIn/workers';
import { checklistInfoWorkers } from './info/workers';
import { roomsWorkers } from './rooms/workers';

export const checklistWorkers: WorkerGroup = {
  defaultWatchers: [
    ...checklistInfoWorkers.defaultWatchers,
    ...roomsWorkers.defaultWatchers,
    ...handInWorkers.defaultWatchers,
  ],
};
