import { pickedPhotoWorkers } from '@/property/checklist/state/rooms/pickedPhotos';
import { cleverTapWorkerGroup } from '@/store/root/cleverTap';
import { appstateWorkers } from '../appstate/workers';
import { linkedAccountsWorkerGroup } from '../linkedAccounts/workers';
import { paymentReminderWorkerGroup } from '../paymentReminder/workers';
import { profileWorkerGroup } from '../profile/workers';
import { termsWorkerGroup } from '../termsAndConditions/workers';
import { userProfileWorkerGroup } from '../userProfiles/workers';
import { authWorkerGroup } from '../authorization/workers';
import { firebaseInitWorkers } from '../authorization/firebase';
import { startWatchers, type WorkerGroup } from '../effects';
import { messageBarWorkers } from '../message/workers';
import { modalWorkers } from '../modal/workers';
import { connectionErrorWorkers } from '../network/workers';
import { propertyInfoWorkers } from '../propertyInfo/workers';
import { setupWorkers } from './setup';
import { unitWorkers } from '../unit/workers';
import { unitUsersWorkers } from '../users/workers';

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
