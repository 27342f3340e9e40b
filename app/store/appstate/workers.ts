import {
  type ActionOf,
  delay,
  put,
  quietly,
  race,
  select,
  take,
  untilSignOut,
  type WorkerGroup,
} from '../effects';
import { getIsConnected } from '../network/selectors';
import type { RootState } from '../state';
import { appstateAction } from './actions';

/** After this long in the background or offline, everything is read again. */
const ABSENCE_MS = 10 * 60_000;
/** An app that is always on the screen, as on a wall tablet, reads everything again after this time. */
const IN_SIGHT_MS = 60 * 60_000;
/** A link causes no new reading within this time after the last one, for example when the link has started the app. */
const START_MS = 10_000;

const getIsInUse = (state: RootState) => state.appstate.state !== 'background' && getIsConnected(state);

/** Dispatches `onNews` when what was read since the sign-in may be out of date, else `onReturn` after an absence. */
function* followNews() {
  // Starting the app reads everything. If it starts offline, the first connection counts as the end of a long absence.
  const start = yield* take<ActionOf<'NETWORK_STATE_CHANGE'>>('NETWORK_STATE_CHANGE');
  let lastThere = start.isConnected ? Date.now() : 0;
  let lastRead = lastThere;
  while (true) {
    const wasThere = yield* select(getIsInUse);
    const { link, late } = yield* race({
      change: take(['APP_STATE_CHANGE', 'NETWORK_STATE_CHANGE']),
      link: take('ON_LINK_FOLLOWED'),
      late: delay(IN_SIGHT_MS),
    });
    const now = Date.now();
    const isThere = yield* select(getIsInUse);
    const isBack = isThere && !wasThere;
    const isOld =
      late || now - lastRead > (link ? START_MS : IN_SIGHT_MS) || (isBack && now - lastThere > ABSENCE_MS);
    if (wasThere || isThere) lastThere = now;
    if (isThere && isOld) {
      lastRead = now;
      yield* put(quietly(appstateAction.onNews()));
    } else if (isBack) yield* put(appstateAction.onReturn());
  }
}

function* watchNews() {
  while (true) yield* untilSignOut(followNews);
}

export const appstateWorkers: WorkerGroup = { defaultWatchers: [watchNews] };
