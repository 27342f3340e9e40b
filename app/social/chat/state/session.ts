import { openChat } from '@core/platform/chat';
import type { Chat, ChatEvent, ChatResident } from '@core/platform/chatTypes';
import { createLoggerWithTag } from '@core/services/logger';

const log = createLoggerWithTag('Chat');

/** The next resident connects after this at the latest, even if the former one is still being disconnected. */
const LONGEST_END_MS = 5000;

/** `isFirst`: it is a new connection, not a regained one. */
export type SessionEvent = ChatEvent | { type: 'connected'; isFirst: true };
type Session = { resident: ChatResident; chat: Promise<Chat> };

let current: Session | undefined;
let ended: Promise<unknown> = Promise.resolve();
const listeners = new Set<(event: SessionEvent) => void>();

async function open(resident: ChatResident, tell: (event: ChatEvent) => void) {
  await ended;
  log('connecting', resident.userId);
  return openChat(resident, tell);
}

/** Disconnects a client that has given up, which might otherwise connect again by itself. */
function leave({ chat }: Session): void {
  current = undefined;
  chat.then(({ disconnect }) => disconnect()).catch((error: unknown) => log('ended', error));
}

/** After a failure `connect` starts a new session. The listeners stay. */
function start(resident: ChatResident): Session {
  const tell = (event: SessionEvent) => {
    if (current !== session) return;
    if (event.type === 'ended') leave(session);
    listeners.forEach((listener) => listener(event));
  };
  const session: Session = { resident, chat: open(resident, tell) };
  session.chat.then(
    () => tell({ type: 'connected', isFirst: true }),
    () => tell({ type: 'ended' }),
  );
  return session;
}

/** The only connection to the chat service, and the resident to whom it belongs. */
export const chatSession = {
  isOpen: (): boolean => current !== undefined,

  /** All calls for the same resident share one connection. */
  connect(resident: ChatResident): Promise<Chat> {
    if (current && current.resident.userId !== resident.userId) void chatSession.end();
    if (!current) {
      current = start(resident);
      listeners.forEach((listener) => listener({ type: 'connecting' }));
    }
    return current.chat;
  },

  /** For events of all sessions. Returns a function that stops listening. */
  listen(listener: (event: SessionEvent) => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** `finish` can make a last request. Fails when that fails, or when nobody is connected. */
  end(finish?: (chat: Chat) => Promise<unknown>): Promise<void> {
    const session = current;
    current = undefined;
    if (!session) return Promise.reject(new Error('Nobody is connected to the chat'));
    const ending = (async () => {
      const chat = await session.chat;
      try {
        await finish?.(chat);
      } finally {
        await chat.disconnect();
      }
    })();
    ended = new Promise<void>((over) => {
      const limit = setTimeout(over, LONGEST_END_MS);
      const done = () => {
        clearTimeout(limit);
        over();
      };
      ending.then(done, done);
    });
    return ending;
  },
};
