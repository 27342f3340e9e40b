import type { FormattedMessage } from '../state/selectors';

/** A message between its neighbours: by them its row knows what it has to say beside the text. */
export type MessageRow = {
  message: FormattedMessage;
  /** The first one of its day. */
  startsDay: boolean;
  /** The first and the last one of several that the same person wrote in one go. */
  startsGroup: boolean;
  endsGroup: boolean;
};

/** Milliseconds. */
const ONE_GO = 5 * 60_000;

const dayOf = (milliseconds: number) => {
  const date = new Date(milliseconds);
  return `${date.getFullYear()}-${date.getMonth()}-${date.getDate()}`;
};

const isOneGo = (earlier: FormattedMessage | undefined, later: FormattedMessage | undefined) =>
  !!earlier &&
  !!later &&
  earlier.user._id === later.user._id &&
  later.createdAt - earlier.createdAt < ONE_GO &&
  dayOf(earlier.createdAt) === dayOf(later.createdAt);

type Known = { earlier?: FormattedMessage; later?: FormattedMessage; row: MessageRow };
const known = new WeakMap<FormattedMessage, Known>();

/** The same row for as long as the message has the same neighbours: one new message changes two of thousands. */
function rowOf(message: FormattedMessage, earlier?: FormattedMessage, later?: FormattedMessage): MessageRow {
  const before = known.get(message);
  if (before && before.earlier === earlier && before.later === later) return before.row;
  const row = {
    message,
    startsDay: !earlier || dayOf(earlier.createdAt) !== dayOf(message.createdAt),
    startsGroup: !isOneGo(earlier, message),
    endsGroup: !isOneGo(message, later),
  };
  known.set(message, { earlier, later, row });
  return row;
}

/** From the newest message first to the order of reading. */
export const toRows = (messages: readonly FormattedMessage[]): MessageRow[] =>
  messages.map((message, index) => rowOf(message, messages[index + 1], messages[index - 1])).reverse();
