/*
 * Joins the watcher lists of ten feature modules into the one flat `defaultWatchers` array of a
 * worker group. A watcher added to one of these lists is picked up without a change here, but a
 * new list must be imported and spread.
 */
import type { WorkerGroup } from '@/store/effects';
import { addDeviceWatchers } from './addDevice/workers';
import { controlWatchers } from './devices/controls';
import { listWatchers } from './devices/list';
import { renameWatchers } from './devices/rename';
import { historyWatchers } from './history/workers';
import { hubWatchers } from './hub/commands';
import { connectionWatchers } from './hub/connection';
import { wifiWatchers } from './hub/wifi';
import { lockCodeWatchers } from './lockCodes/workers';
import { scheduleWatchers } from './schedule';

export const smartWorkers: WorkerGroup = {
  defaultWatchers: [
    ...connectionWatchers,
    ...listWatchers,
    ...renameWatchers,
    ...hubWatchers,
    ...controlWatchers,
    ...lockCodeWatchers,
    ...wifiWatchers,
    ...addDeviceWatchers,
    ...historyWatchers,
    ...scheduleWatchers,
  ],
};
