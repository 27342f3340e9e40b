import type { Figure } from '../figure';
import { maskedField } from './field';
import { conversation, longList } from './list';
import { lockPress } from './lock';
import { paymentFrames, paymentRows } from './paymentHistory';
import { signedIn, signInForm } from './start';
import { startScript } from './startScript';
import { stateRestore, stateUpdate } from './store';
import { returnToTab } from './tabs';

/** What `npm run bench` measures. To add a figure, write a file for it and list it here. */
export const figures: readonly Figure[] = [
  signInForm,
  signedIn,
  startScript,
  longList,
  conversation,
  paymentFrames,
  paymentRows,
  returnToTab,
  maskedField,
  lockPress,
  stateUpdate,
  stateRestore,
];
