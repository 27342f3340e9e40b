import { type Chat, type ChatEvent, type ChatResident, openChat } from '@core/platform/chat';
import { createLoggerWithTag } from '@core/services/logger';

const log = createLoggerWithTag('Chat');

/** The next resident doesn't wait longer for the former one's farewell. */
const FAREWELL_MS = 5000;

/** The first connection of a session is told like those after it. */
export type SessionEvent = ChatEvent | { type: 'connected'; isFirst: true };
type Session = { resident: ChatResident; chat: Promise<Chat> };

let current: Session | undefined;
let farewell: Promise<unknown> = Promise.resolve();
const listeners = new Set<(event: SessionEvent) => void>();

async function open(resident: ChatResident, tell: (event: ChatEvent) => void) {
  await farewell;
  log('connecting', resident.userId);
  return openChat(resident, tell);
}

/** So that a client that has given up doesn't begin again on its own. */
function leave({ chat }: Session): void {
  current = undefined;
  chat.then(({ disconnect }) => disconnect()).catch((error: unknown) => log('ended', error));
}

/** What couldn't be opened or has ended is forgotten: whoever asks next opens it anew, and the listeners stay. */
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

/** The resident's one line to the chat service: who it is, the client, and whether it is still being opened. */
export const chatSession = {
  isOpen: (): boolean => current !== undefined,

  /** Everybody who asks for the same resident gets the same line. */
  connect(resident: ChatResident): Promise<Chat> {
    if (current && current.resident.userId !== resident.userId) void chatSession.end();
    if (!current) {
      current = start(resident);
      listeners.forEach((listener) => listener({ type: 'connecting' }));
    }
    return current.chat;
  },

  /** What the service tells, whichever client it comes by. Gives what ends it. */
  listen(listener: (event: SessionEvent) => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  /** At once for whoever asks; `sayGoodbye` still reaches the service. Fails when it couldn't be said. */
  end(sayGoodbye?: (chat: Chat) => Promise<unknown>): Promise<void> {
    const session = current;
    current = undefined;
    if (!session) return Promise.reject(new Error('Nobody is connected to the chat'));
    const ending = (async () => {
      const chat = await session.chat;
      try {
        await sayGoodbye?.(chat);
      } finally {
        await chat.disconnect();
      }
    })();
    farewell = new Promise<void>((over) => {
      const limit = setTimeout(over, FAREWELL_MS);
      const done = () => {
        clearTimeout(limit);
        over();
      };
      ending.then(done, done);
    });
    return ending;
  },
};
