import type { ActionsOf } from '@core/store/actionCreator';

/** What the server had at one moment. Whatever it has later and isn't in here is new. */
export type Snapshot = {
  /** Missing if the server's list wasn't known. */
  ids?: readonly string[];
  /** By the phone's clock, in milliseconds. */
  writtenAt: number;
};

/** Written before a request is sent. As long as it exists, nobody knows whether the server has received the request. */
export type Note = Snapshot & {
  /** It outlives "Log out" and the sign-in of somebody else. */
  isAboutMoney?: boolean;
  /** In cents, with and without the fee. */
  amounts?: readonly number[];
};

/** Names and notes aren't encrypted: they hold no card or account number, door code or social security number. */
export type Notes = Readonly<Record<string, Note>>;

export const unansweredAction = {
  writeNote: (name: string, note: Note) => ({ type: 'WRITE_NOTE', name, note }) as const,
  removeNote: (name: string) => ({ type: 'REMOVE_NOTE', name }) as const,
  replaceNotes: (notes: Notes) => ({ type: 'REPLACE_NOTES', notes }) as const,
};

export type UnansweredAction = ActionsOf<typeof unansweredAction>;
