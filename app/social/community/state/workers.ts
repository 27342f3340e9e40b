import type { WorkerGroup } from '@/store/effects';
import { feedWatchers } from './feedWorkers';
import { threadWatchers } from './threadWorkers';

export const communityWorkers: WorkerGroup = { defaultWatchers: [...feedWatchers, ...threadWatchers] };
