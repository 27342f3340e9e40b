import { asked, pressed } from '@core/services/signals';
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { modalAction } from '../modal/actions';
import { messageAction } from './actions';
import { messageBar } from './messageBar';
import { messageBarWorkers } from './workers';

type Message = [text: string, options?: Parameters<typeof messageAction.showMessage>[1]];

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  messageBar.hideMessages();
  jest.useRealTimers();
});

const sagas = createSagaMiddleware();
const store = createStore((state = null) => state, applyMiddleware(sagas));
messageBarWorkers.defaultWatchers.forEach((watcher) => sagas.run(watcher));

/** Dispatches messages at their seconds and writes down what the bar shows in each second. */
async function watchBar(seconds: number, messages: Record<number, Message[]>): Promise<string> {
  let shown = '';
  for (let second = 0; second < seconds; second++) {
    for (const message of messages[second] ?? []) store.dispatch(messageAction.showMessage(...message));
    await jest.advanceTimersByTimeAsync(500);
    shown += messageBar.getMessage()?.text ?? '-';
    await jest.advanceTimersByTimeAsync(500);
  }
  return shown;
}

test.each<[what: string, messages: Record<number, Message[]>, shown: string]>([
  ['shows one after another', { 0: [['a'], ['b', { duration: 2000 }], ['c']] }, 'aaaabbcccc--'],
  ['keeps a text that comes again, once', { 0: [['a']], 2: [['a'], ['a']] }, 'aaaaaa------'],
  ['shows it again when it has gone', { 0: [['a']], 4: [['a']] }, 'aaaaaaaa----'],
  ['shows an earlier text again', { 0: [['a'], ['b'], ['a']] }, 'aaaabbbbaaaa'],
  [
    'answers a press at once, and goes on with the news then',
    { 0: [['a'], ['b']], 1: [['x', { isAnswer: true }]], 2: [['y', { isAnswer: true }]] },
    'axxxxyyyyaaaabbbb--',
  ],
  [
    'has another answer in place of what was wrong with a form',
    { 0: [['a', { isAnswer: true, givesWay: true }]], 1: [['b', { isAnswer: true }]] },
    'abbbb--',
  ],
  ['waits first when asked', { 0: [['a', { initialDelay: 2000 }], ['b']] }, '--aaaabbbb--'],
])('%s', async (_, messages, shown) => {
  expect(await watchBar(shown.length, messages)).toBe(shown);
});

const formWarning = () => store.dispatch(messageAction.showFormMessage('Please enter a value!'));
const refusal = () => store.dispatch(messageAction.showMessage('Unable to save.', { isAnswer: true }));
const success = () => store.dispatch(messageAction.showMessage('Saved.', { type: 'success' }));

test.each<[what: string, happenings: (() => void)[], shown: string | undefined]>([
  [
    'the end of something long ends all',
    [success, formWarning, () => store.dispatch(modalAction.showModal({}))],
    undefined,
  ],
  ['the sign-out ends all', [success, formWarning, () => store.dispatch({ type: 'DEAUTH' })], undefined],
  ['who has read it closes it', [success, formWarning, messageBar.closeMessage], 'Saved.'],
  [
    'what is wrong with a form goes with its screen',
    [success, formWarning, messageBar.leaveScreen],
    'Saved.',
  ],
  ['a refusal too, when the resident leaves', [refusal, pressed.tell, messageBar.leaveScreen], undefined],
  [
    'but not when the app leads on, or they had left before',
    [pressed.tell, refusal, messageBar.leaveScreen],
    'Unable to save.',
  ],
  ['a success stays on the next screen', [success, pressed.tell, messageBar.leaveScreen], 'Saved.'],
  ['a press that sends something ends what was said before', [refusal, pressed.tell, asked.tell], undefined],
  [
    'but not what is said of it while more is sent',
    [pressed.tell, asked.tell, refusal, asked.tell],
    'Unable to save.',
  ],
])('%s', (_, happenings, shown) => {
  for (const happen of happenings) happen();
  expect(messageBar.getMessage()?.text).toBe(shown);
});
