import { cleverTapWorkerGroup } from '@/shell/account/workers/cleverTap';
import { linkedAccountsWorkerGroup } from '@/shell/account/workers/linkedAccounts';
import { paymentReminderWorkerGroup } from '@/shell/account/workers/paymentReminder';
import { profileWorkerGroup } from '@/shell/account/workers/profile';
import { residentWorkerGroup } from '@/shell/account/workers/resident';
import { termsWorkerGroup } from '@/shell/account/workers/terms';
import { userProfileWorkerGroup } from '@/shell/account/workers/userProfile';
import { authWorkerGroup } from '@/shell/auth/workers';
import { firebaseInitWorkers } from './authorization/workers';
import { startWatchers, type WorkerGroup } from './effects';
import { messageBarWorkers } from './message/workers';
import { modalWorkers } from './modal/workers';
import { connectionErrorWorkers } from './network/workers';
import { propertyInfoWorkers } from './propertyInfo/workers';
import { setupWorkers } from './setup/workers';
import { unitWorkers } from './unit/workers';
import { unitUsersWorkers } from './users/workers';

/** Wait from the start of the app. Those of a feature that not every property offers stand in `./features`. */
const coreGroups: WorkerGroup[] = [
  firebaseInitWorkers,
  connectionErrorWorkers,
  authWorkerGroup,
  messageBarWorkers,
  modalWorkers,
  unitWorkers,
  unitUsersWorkers,
  setupWorkers,
  profileWorkerGroup,
  cleverTapWorkerGroup,
  userProfileWorkerGroup,
  propertyInfoWorkers,
  termsWorkerGroup,
  linkedAccountsWorkerGroup,
  paymentReminderWorkerGroup,
  residentWorkerGroup,
];

export function* coreWorkers() {
  for (const group of coreGroups) yield* startWatchers(group);
}
