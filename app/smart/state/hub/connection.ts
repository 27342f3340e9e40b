import { buffers, eventChannel } from 'redux-saga';
import { api } from '@core/api';
import type { DeviceEvent } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { type Channel, socket } from '@core/services/socket';
import { object } from '@core/utils/object';
import { authSelector } from '@/store/authorization/selectors';
import { call, delay, put, race, select, take, takeEvery, takeLatest, takeLeading } from '@/store/effects';
import { getIsConnected } from '@/store/network/selectors';
import type { AppAction } from '@/store/state';
import { hasFeature } from '@/store/setup/selectors';
import { eventKeys } from '@/vocabulary/devices';
import { devicesAction } from '../devices/actions';
import { listArrived } from '../devices/list';
import { devicesSelector } from '../devices/selectors';

// The life of the line to the unit's hub. It is opened at the first run and with every new token. The device list names
// the hub, the one that was stored too, and its channel is followed from then on, over every connection. The sign-out
// ends all of it at once.

const log = createLoggerWithTag('Hub');

/** Between two looks at the sign-in while the hub's server can't be reached. */
const PAUSE_MS = 5000;

/** Watches over the connection until it is opened anew. */
function* connectSocket() {
  if (!(yield* select(hasFeature, 'smart'))) return;
  const token = yield* select(authSelector.getToken);
  if (!token) return log('Failed to create a socket connection. Error: token is missing');
  const refusals = eventChannel<true>((tell) => socket.onRefused(() => tell(true)));
  try {
    yield* call(socket.connect, token);
    while (yield* take(refusals)) {
      yield* call(renewExpiredToken);
      yield* delay(PAUSE_MS);
    }
  } catch (error) {
    log('Failed to create a socket connection. Error:', error);
  } finally {
    refusals.close();
  }
}

/** The socket doesn't say why it refuses. Any request renews the token if need be, and that opens a new connection. */
function* renewExpiredToken() {
  if (!(yield* select(getIsConnected))) return; // the network is the reason
  try {
    yield* call(api.checkAuth);
  } catch (error) {
    log('the sign-in could not be checked', error);
  }
}

const isEvent = (payload: unknown): payload is DeviceEvent => object.isRecord(payload);

/** The actions that follow from what the channel tells. What was missed while it was lost is read again. */
const listenTo = (channel: Channel) =>
  eventChannel<AppAction>((tell) => {
    const forward = (payload: unknown) => isEvent(payload) && tell(devicesAction.deviceUpdate(payload));
    const ends = [
      channel.on(eventKeys.UPDATE, forward),
      channel.on(eventKeys.RESULT, forward),
      channel.on('joined', () => tell(devicesAction.devicesOutdated())),
    ];
    return () => ends.forEach((end) => end());
  }, buffers.expanding());

/** Brings everything that the hub says into the store. */
function* followChannel(topic: string) {
  try {
    const events = listenTo(yield* call(socket.joinChannel, topic));
    try {
      yield* put(devicesAction.devicesOutdated()); // the list may have been written before anyone listened
      while (true) yield* put(yield* take(events));
    } finally {
      events.close();
    }
  } catch (error) {
    log('Failed to join hub device channel. Error:', error);
  } finally {
    socket.leaveChannel(topic);
  }
}

function* untilHubIsAnother(topic: string) {
  do yield* take(listArrived);
  while ((yield* select(devicesSelector.getHubTopic)) === topic);
  return true;
}

/** Lasts for as long as the hub lets the app listen; after that the next device list begins anew. */
function* followHub() {
  let hasMoved = yield* select(hasFeature, 'smart');
  while (hasMoved) {
    const topic = yield* select(devicesSelector.getHubTopic);
    if (!topic) return;
    ({ hasMoved = false } = yield* race({
      isOver: call(followChannel, topic),
      hasMoved: call(untilHubIsAnother, topic),
    }));
  }
}

function* disconnectSocket() {
  yield* call(socket.disconnect);
}

export const connectionWatchers = [
  takeEvery('DEAUTH', disconnectSocket),
  takeLatest(
    [
      'ON_FIRST_RUN',
      'ON_BACK_TO_FOREGROUND',
      'ON_INTERNET_RECONNECTED',
      'REFRESH_TOKEN_SUCCESS',
      'TAKE_TOKENS',
    ],
    connectSocket,
  ),
  takeLeading(['ON_FIRST_RUN', ...listArrived], followHub),
];
