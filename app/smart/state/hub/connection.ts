import { buffers, eventChannel } from 'redux-saga';
import { api } from '@core/api';
import { DeviceEvent } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { type Channel, socket } from '@core/services/socket';
import { authSelector } from '@/store/authorization/selectors';
import { call, delay, put, race, select, take, takeEvery, takeLatest, takeLeading } from '@/store/effects';
import { getIsConnected } from '@/store/network/selectors';
import type { AppAction } from '@/store/state';
import { hasFeature } from '@/store/setup/selectors';
import { eventKeys } from '@/vocabulary/devices';
import { devicesAction } from '../devices/actions';
import { devicesSelector } from '../devices/selectors';

// The socket connects at the start and with every new token. The hub's channel is joined as soon as the device list
// (also a stored one) has named the hub, and survives reconnects. Signing out ends both.

const log = createLoggerWithTag('Hub');

/** Between two token checks while the socket is refused. */
const PAUSE_MS = 5000;

/** Runs until the next connection replaces it. */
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

/** The socket gives no reason when it refuses. An expired token is renewed by any request, which then reconnects. */
function* renewExpiredToken() {
  if (!(yield* select(getIsConnected))) return; // refused because of the network
  try {
    yield* call(api.checkAuth);
  } catch (error) {
    log('the sign-in could not be checked', error);
  }
}

/** Turns the channel's events into actions. After a reconnect the device list is outdated. */
const listenTo = (channel: Channel) =>
  eventChannel<AppAction>((tell) => {
    const forward = (payload: unknown) => {
      const event = DeviceEvent(payload);
      if (event) tell(devicesAction.deviceUpdate(event));
    };
    const ends = [
      channel.on(eventKeys.UPDATE, forward),
      channel.on(eventKeys.RESULT, forward),
      channel.on('joined', () => tell(devicesAction.devicesOutdated())),
    ];
    return () => ends.forEach((end) => end());
  }, buffers.expanding());

/** Puts the hub's events into the store. */
function* followChannel(topic: string) {
  try {
    const events = listenTo(yield* call(socket.joinChannel, topic));
    try {
      yield* put(devicesAction.devicesOutdated()); // the list may be older than the subscription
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

function* untilHubChanges(topic: string) {
  do yield* take(['LEAVE_HOME', 'FETCH_DEVICES_SUCCESS']);
  while ((yield* select(devicesSelector.getHubTopic)) === topic);
  return true;
}

/** Ends when the channel can't be joined. The next device list starts it again. */
function* followHub() {
  let hasMoved = yield* select(hasFeature, 'smart');
  while (hasMoved) {
    const topic = yield* select(devicesSelector.getHubTopic);
    if (!topic) return;
    ({ hasMoved = false } = yield* race({
      isOver: call(followChannel, topic),
      hasMoved: call(untilHubChanges, topic),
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
  takeLeading(['ON_FIRST_RUN', 'FETCH_DEVICES_SUCCESS'], followHub),
];
