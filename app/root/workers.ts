import { pickedPhotoWorkers } from '@/property/checklist/state/rooms/pickedPhotos';
import { appstateWorkers } from '@/store/appstate/workers';
import { firebaseInitWorkers } from '@/store/authorization/firebase';
import { authWorkerGroup } from '@/store/authorization/workers';
import { startWatchers, type WorkerGroup } from '@/store/effects';
import { linkedAccountsWorkerGroup } from '@/store/linkedAccounts/workers';
import { messageBarWorkers } from '@/store/message/workers';
import { modalWorkers } from '@/store/modal/workers';
import { connectionErrorWorkers } from '@/store/network/workers';
import { paymentReminderWorkerGroup } from '@/store/paymentReminder/workers';
import { profileWorkerGroup } from '@/store/profile/workers';
import { propertyInfoWorkers } from '@/store/propertyInfo/workers';
import { termsWorkerGroup } from '@/store/termsAndConditions/workers';
import { unitWorkers } from '@/store/unit/workers';
import { userProfileWorkerGroup } from '@/store/userProfiles/workers';
import { unitUsersWorkers } from '@/store/users/workers';
import { cleverTapWorkerGroup } from './cleverTap';
import { setupWorkers } from './setup';

/** Started with the app. Workers of features that not every property offers are in `./features`. */
const coreGroups: WorkerGroup[] = [
  firebaseInitWorkers,
  connectionErrorWorkers,
  appstateWorkers,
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
  pickedPhotoWorkers,
];

export function* coreWorkers() {
  for (const group of coreGroups) yield* startWatchers(group);
}
