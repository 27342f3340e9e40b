import type { Chat, ChatEvent, ChatResident, OpenChat } from '@core/platform/chatTypes';
import { chatSession, type SessionEvent } from './session';

type Opening = { userId: string; tell: (event: ChatEvent) => void; succeed: () => void; fail: () => void };

const mockOpenings: Opening[] = [];
const mockLog: string[] = [];
const mockOpenChat: OpenChat = ({ userId }, tell) =>
  new Promise((resolve, reject) => {
    const disconnect = async () => void mockLog.push(`${userId} left`);
    mockOpenings.push({
      userId,
      tell,
      succeed: () => resolve({ user: { userId }, disconnect } as Partial<Chat> as Chat),
      fail: () => reject(new Error('no network')),
    });
  });
jest.mock('@core/platform/chat', () => ({
  openChat: (...args: Parameters<OpenChat>) => mockOpenChat(...args),
}));

const resident = (userId: string): ChatResident => ({ userId, token: `token of ${userId}`, appId: 'app' });
const settle = () => new Promise((settled) => setTimeout(settled));
const told: SessionEvent['type'][] = [];
chatSession.listen((event) => told.push(event.type));

async function lastOpening(): Promise<Opening> {
  await settle();
  return mockOpenings.at(-1) as Opening;
}

afterEach(async () => {
  await chatSession.end().catch(() => {});
  for (const list of [mockOpenings, mockLog, told]) list.length = 0;
});

test('all who connect at the same time share one connection', async () => {
  const asked = [chatSession.connect(resident('ada')), chatSession.connect(resident('ada'))];
  (await lastOpening()).succeed();
  const [first, second] = await Promise.all(asked);
  expect(first).toBe(second);
  expect(mockOpenings).toHaveLength(1);
  expect(told).toEqual(['connecting', 'connected']);
});

test('after a failure, and after the end of a connection, the next call connects again', async () => {
  const failed = chatSession.connect(resident('ada'));
  (await lastOpening()).fail();
  await expect(failed).rejects.toThrow('no network');
  const opened = chatSession.connect(resident('ada'));
  const opening = await lastOpening();
  opening.succeed();
  await opened;
  opening.tell({ type: 'ended' });
  void chatSession.connect(resident('ada'));
  (await lastOpening()).succeed();
  expect(mockOpenings).toHaveLength(3);
});

test('the next resident connects after the last request of the former one, and gets none of their events', async () => {
  const ada = chatSession.connect(resident('ada'));
  const opening = await lastOpening();
  opening.succeed();
  await ada;
  let finish = () => {};
  const end = chatSession.end(() => new Promise<void>((finished) => (finish = finished)));
  void chatSession.connect(resident('bo'));
  await settle();
  expect(mockOpenings).toHaveLength(1);
  told.length = 0;
  opening.tell({ type: 'connecting' });
  expect(told).toEqual([]);
  finish();
  await end;
  expect((await lastOpening()).userId).toBe('bo');
  expect(mockLog).toEqual(['ada left']);
  mockOpenings.at(-1)?.succeed();
});
