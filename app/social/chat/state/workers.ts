import type { WorkerGroup } from '@/store/effects';
import { channelWatchers } from './channels';
import { connectionWatchers } from './connection';
import { messageWatchers } from './messageWorkers';
import { notificationWatchers } from './notifications';

export const chatWorkers: WorkerGroup = {
  defaultWatchers: [...messageWatchers, ...channelWatchers, ...notificationWatchers, ...connectionWatchers],
};
