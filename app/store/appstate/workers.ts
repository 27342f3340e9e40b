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

/** Longer out of sight, or without a connection, and everything is read again. */
const ABSENCE_MS = 10 * 60_000;
/** A tablet on the kitchen's wall is never left. */
const IN_SIGHT_MS = 60 * 60_000;
/** A link that starts the app finds everything new. */
const START_MS = 10_000;

const getIsThere = (state: RootState) => state.appstate.state !== 'background' && getIsConnected(state);

/** Tells when what was read since the sign-in may be old. */
function* followNews() {
  // A start reads everything. Without a connection it can't, and counts as the end of an absence once there is one.
  const start = yield* take<ActionOf<'NETWORK_STATE_CHANGE'>>('NETWORK_STATE_CHANGE');
  let lastThere = start.isConnected ? Date.now() : 0;
  let lastRead = lastThere;
  while (true) {
    const wasThere = yield* select(getIsThere);
    const { link, late } = yield* race({
      change: take(['APP_STATE_CHANGE', 'NETWORK_STATE_CHANGE']),
      link: take('ON_LINK_FOLLOWED'),
      late: delay(IN_SIGHT_MS),
    });
    const now = Date.now();
    const isThere = yield* select(getIsThere);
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
