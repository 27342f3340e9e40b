import type { WorkerGroup } from '@/store/effects';
import { channelWatchers } from './channels';
import { connectionWatchers } from './connection';
import { historyWatchers } from './history';
import { notificationWatchers } from './notifications';

export const chatWorkers: WorkerGroup = {
  defaultWatchers: [...historyWatchers, ...channelWatchers, ...notificationWatchers, ...connectionWatchers],
};
