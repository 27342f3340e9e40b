import type { FormattedMessage } from '../state/selectors';

/** A message, and how it is rendered among its neighbours. */
export type MessageRow = {
  message: FormattedMessage;
  /** The first message of its day. */
  startsDay: boolean;
  /** The first and the last of several messages that one person wrote within a short time. */
  startsGroup: boolean;
  endsGroup: boolean;
};

/** Messages of one group follow each other within this time. */
const GROUP_GAP_MS = 5 * 60_000;

const dayOf = (milliseconds: number) => {
  const date = new Date(milliseconds);
  return `${date.getFullYear()}-${date.getMonth()}-${date.getDate()}`;
};

const isSameGroup = (earlier: FormattedMessage | undefined, later: FormattedMessage | undefined) =>
  !!earlier &&
  !!later &&
  earlier.user._id === later.user._id &&
  later.createdAt - earlier.createdAt < GROUP_GAP_MS &&
  dayOf(earlier.createdAt) === dayOf(later.createdAt);

type Known = { earlier?: FormattedMessage; later?: FormattedMessage; row: MessageRow };
const known = new WeakMap<FormattedMessage, Known>();

/** Cached by message, so that a new message doesn't redraw thousands of others. */
function rowOf(message: FormattedMessage, earlier?: FormattedMessage, later?: FormattedMessage): MessageRow {
  const before = known.get(message);
  if (before && before.earlier === earlier && before.later === later) return before.row;
  const row = {
    message,
    startsDay: !earlier || dayOf(earlier.createdAt) !== dayOf(message.createdAt),
    startsGroup: !isSameGroup(earlier, message),
    endsGroup: !isSameGroup(message, later),
  };
  known.set(message, { earlier, later, row });
  return row;
}

/** Takes the messages with the newest first, and returns rows with the oldest first. */
export const toRows = (messages: readonly FormattedMessage[]): MessageRow[] =>
  messages.map((message, index) => rowOf(message, messages[index + 1], messages[index - 1])).reverse();
