import { takeInTurn, type WorkerGroup } from '@/store/effects';
import { handInWorkers } from './handIn/workers';
import { fetchChecklistInfo } from './info/workers';
import { roomsWorkers } from './rooms/workers';

export const checklistWorkers: WorkerGroup = {
  defaultWatchers: [
    takeInTurn('FETCH_CHECKLIST_INFO', fetchChecklistInfo), // a cancelled one could still create a checklist
    ...roomsWorkers.defaultWatchers,
    ...handInWorkers.defaultWatchers,
  ],
};
