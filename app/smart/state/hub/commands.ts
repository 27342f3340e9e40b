import type { DeviceEvent, DeviceProfile } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { sentry } from '@core/services/sentry';
import { socket } from '@core/services/socket';
import { messages } from '@core/utils/messages';
import { object } from '@core/utils/object';
import { api, ApiError } from '@core/api';
import { carryOut } from '@/store/carryOut';
import { type ActionOf, all, call, delay, put, race, select, take, takeLatest } from '@/store/effects';
import { answer } from '@/store/message/answer';
import { requireConnection } from '@/store/network/requireConnection';
import { commands, type HubAnswer, type HubCommand, type TaggedCommand } from '@/vocabulary/hubCommands';
import { devicesAction } from '../devices/actions';
import { devicesSelector } from '../devices/selectors';

const log = createLoggerWithTag('Hub');

const ANSWER_LIMIT_MS = 60_000;
/** How long the hub is busy after it has accepted a command. */
const HUB_WORKING_MS = 10_000;

/** Leaves out door codes and passwords. */
const forReport = (command: object) =>
  JSON.stringify(command, (name, value) => (name === 'code' || name === 'password' ? undefined : value));

/** The hub puts the reason of a refusal into different fields. */
const getReason = (refusal: unknown): unknown =>
  object.isRecord(refusal) ? (refusal.reason ?? refusal.error ?? refusal.message ?? '') : refusal;

/**
 * Returns the server's reply to the push. After a failure the device list is fetched again: the command may have been
 * carried out all the same, or the device may be gone. Fails at once without a network, so that nobody waits in front
 * of a door.
 */
export function* pushToHub(command: HubCommand | NonNullable<DeviceProfile['test_payload']>) {
  const { topic } = yield* select(devicesSelector.getKnownHub);
  yield* call(requireConnection);
  try {
    return yield* call(socket.pushMessage, topic, command);
  } catch (error) {
    log('Failed to push message.', error);
    yield* call(sentry.captureException, getReason(error), { topic, command: forReport(command) });
    // Codes that are shown are read again after each new list, so their own failure would repeat itself for ever.
    if (command.command?.name !== 'status') yield* put(devicesAction.devicesOutdated());
    throw error instanceof Error ? error : getReason(error);
  }
}

export function* waitForEvent(isWanted: (event: DeviceEvent) => boolean) {
  while (true) {
    const { event } = yield* take<ActionOf<'DEVICE_UPDATE'>>('DEVICE_UPDATE');
    if (isWanted(event)) return event;
  }
}

function* waitForAnswer({ tag }: TaggedCommand, wanted: HubAnswer['status']) {
  const isAnswer = (event: DeviceEvent) =>
    event.tag === tag && (event.status === wanted || event.status === 'error');
  const { answer } = yield* race({ answer: call(waitForEvent, isAnswer), tooLate: delay(ANSWER_LIMIT_MS) });
  if (!answer) throw new ApiError(messages.genericTimedOutMessage);
  const { status, response } = answer;
  if (status === 'error' || response?.error) throw getReason(response);
  return response?.result;
}

/** Returns the result from the hub's own event, which follows the reply to the push. */
export function* sendCommandAndWait(command: TaggedCommand, wanted: HubAnswer['status'] = 'success') {
  const { result } = yield* all({
    result: waitForAnswer(command, wanted),
    pushed: call(pushToHub, command),
  });
  return result;
}

const operations = {
  UPDATE_HUB_INCLUDE: ['hubInclude', commands.hub.include],
  UPDATE_HUB_EXCLUDE: ['hubExclude', commands.hub.exclude],
  UPDATE_HUB_UPDATE: ['hubUpdate', commands.hub.update],
  UPDATE_HUB_RESTART: ['hubRestart', commands.hub.restart],
} as const;

function* updateHub({ type }: ActionOf<keyof typeof operations>) {
  const [operation, command] = operations[type];
  yield* carryOut(
    devicesAction,
    operation,
    function* () {
      yield* call(pushToHub, command((yield* select(devicesSelector.getKnownHub)).identifier));
      yield* delay(HUB_WORKING_MS);
      return undefined;
    },
    () => messages.hubCommandError,
    answer,
  );
}

function* disassociateHub() {
  try {
    const { id } = yield* select(devicesSelector.getKnownHub);
    yield* call(api.unassignDevice, id);
    yield* call(navigation.goBack);
    yield* put(devicesAction.fetchDevices());
  } catch (error) {
    yield* answer(messages.failedToRemoveHub(error));
  }
}

export const hubWatchers = [
  takeLatest(
    ['UPDATE_HUB_INCLUDE', 'UPDATE_HUB_EXCLUDE', 'UPDATE_HUB_UPDATE', 'UPDATE_HUB_RESTART'],
    updateHub,
  ),
  takeLatest('HUB_DISASSOCIATE', disassociateHub),
];
