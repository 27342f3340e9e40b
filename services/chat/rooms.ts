import type { ServiceChannel, ServiceMessage, ServiceUser } from '@core/platform/chatRecords';
import { fullName } from '../api/people';
import { isRecord, textOf, type Fields } from '../http/body';
import { Refusal } from '../http/reply';
import { resident } from '../http/routes';
import { bot, type ChatEntry, type ChatRoom } from '../state/chat';
import type { World } from '../world';

const CHANNELS_AT_ONCE = 10;
const MESSAGES_AT_ONCE = 100;
const ANSWERS_AFTER = 1500;

const NOTICES = 'NOTIFICATION';
const answeredRooms: Partial<Record<string, string[]>> = {
  PROPERTY_MANAGER_RESIDENT: [
    'Thank you for letting us know. I will look into it today.',
    'Got it! You will hear from us before the evening.',
    'Of course. Is there anything else that we can do for you?',
  ],
  TOLVA_BOT: ['I have passed it on to the office.', 'The office is open from nine to six.'],
};

/** What happened in a room, for its connected members. */
export type Happening = { room: ChatRoom; entry?: ChatEntry; except?: unknown };
type Tell = (happening: Happening) => void;

/** The conversations as their members see and change them. */
export function createRooms(world: World, tell: Tell) {
  const entriesOf = ({ url }: ChatRoom) => (world.state.chat.entries[url] ??= []);

  function userOf(id: string): ServiceUser {
    const user = world.state.users[id];
    if (!user) return bot;
    const role = user.role === 'property_staff' ? 'property_staff' : 'resident';
    return { userId: id, nickname: fullName(user), profileUrl: user.picture, metaData: { role } };
  }

  const messageOf = ({ url }: ChatRoom, { id, from, text, created_at, data }: ChatEntry): ServiceMessage => ({
    messageId: id,
    messageType: from ? 'user' : 'admin',
    customType: 'chat',
    channelUrl: url,
    createdAt: created_at,
    message: text,
    data,
    ...(from && { sender: userOf(from) }),
  });

  function channelOf(room: ChatRoom, member: string): ServiceChannel {
    const entries = entriesOf(room);
    const last = entries.at(-1);
    const read = room.read_until[member] ?? 0;
    return {
      url: room.url,
      name: room.name,
      data: room.data,
      customType: room.custom_type,
      unreadMessageCount: entries.filter(({ from, created_at }) => from !== member && created_at > read)
        .length,
      lastMessage: last && messageOf(room, last),
    };
  }

  function ownRoom(member: string, url: unknown): ChatRoom {
    const room = world.state.chat.rooms[textOf(url)];
    if (!room || !(member in room.read_until)) throw new Error('There is no such channel');
    return room;
  }

  function setData(room: ChatRoom, data: string) {
    room.data = data;
    tell({ room });
  }

  function countNotice(room: ChatRoom) {
    const data: unknown = JSON.parse(room.data || '{}');
    const before = isRecord(data) ? Number(data.notification_unread_count ?? 0) : 0;
    room.data = JSON.stringify({ ...(isRecord(data) && data), notification_unread_count: before + 1 });
  }

  function write(
    room: ChatRoom,
    entry: Pick<ChatEntry, 'from' | 'text' | 'data'>,
    except?: unknown,
  ): ChatEntry {
    const entries = entriesOf(room);
    const ids = Object.values(world.state.chat.entries).flatMap((all) => all.map(({ id }) => id));
    const created_at = Math.max(Date.now(), (entries.at(-1)?.created_at ?? 0) + 1);
    const written = { ...entry, id: Math.max(0, ...ids) + 1, created_at };
    entries.push(written);
    if (room.custom_type === NOTICES) countNotice(room);
    tell({ room, entry: written, except });
    return written;
  }

  /** Answers after a moment, unless the services have been reset meanwhile. */
  function answer(room: ChatRoom, member: string) {
    const { state } = world;
    const answers = answeredRooms[room.custom_type];
    const from = Object.keys(room.read_until).find((other) => other !== member);
    if (!answers || !state.chat.answers || !from) return;
    const timer = setTimeout(() => {
      const text = answers[entriesOf(room).length % answers.length] ?? '';
      if (state === world.state) write(room, { from, text, data: '' });
    }, ANSWERS_AFTER);
    timer.unref();
  }

  const byLatest = (a: ServiceChannel, b: ServiceChannel) =>
    (b.lastMessage?.createdAt ?? 0) - (a.lastMessage?.createdAt ?? 0);

  /** Only messages that people wrote: the history doesn't include the service's own notices. */
  function page(member: string, url: unknown, isWanted: (entry: ChatEntry) => boolean) {
    const room = ownRoom(member, url);
    return entriesOf(room)
      .filter((entry) => entry.from !== undefined && isWanted(entry))
      .map((entry) => messageOf(room, entry));
  }

  return {
    userOf,
    channelOf,
    messageOf,
    write,
    find: (url: unknown) => world.state.chat.rooms[textOf(url)],

    /** The requests that a member can send. The `connection` that sends a message doesn't receive it as an event. */
    operations: {
      getGroupChannels: (member, { offset }) =>
        Object.values(world.state.chat.rooms)
          .filter((room) => member in room.read_until)
          .map((room) => channelOf(room, member))
          .sort(byLatest)
          .slice(Number(offset), Number(offset) + CHANNELS_AT_ONCE),
      getChannel: (member, { channelUrl }) => channelOf(ownRoom(member, channelUrl), member),
      getChannelMetadata: (member, { channelUrl }) => ownRoom(member, channelUrl).meta_data,
      updateChannelData: (member, { channelUrl, data }) => setData(ownRoom(member, channelUrl), textOf(data)),
      sendTextMessage(member, { channelUrl, message, data }, connection) {
        const room = ownRoom(member, channelUrl);
        if (room.meta_data.r_roles?.includes('resident')) throw new Error('Residents only read here');
        const entry = write(room, { from: member, text: textOf(message), data: textOf(data) }, connection);
        answer(room, member);
        return messageOf(room, entry);
      },
      markAsRead(member, { channelUrls }) {
        for (const url of Array.isArray(channelUrls) ? channelUrls : []) {
          const room = ownRoom(member, url);
          room.read_until[member] = Math.max(Date.now(), entriesOf(room).at(-1)?.created_at ?? 0);
          tell({ room });
        }
      },
      loadPreviousMessages: (member, { channelUrl, time }) =>
        page(member, channelUrl, ({ created_at }) => created_at < Number(time)).slice(-MESSAGES_AT_ONCE),
      loadNextMessages: (member, { channelUrl, time }) =>
        page(member, channelUrl, ({ created_at }) => created_at > Number(time)).slice(0, MESSAGES_AT_ONCE),
      registerPushToken(member, { pushToken }) {
        const tokens = world.state.chat.push_tokens;
        tokens[member] = [...new Set([...(tokens[member] ?? []), textOf(pushToken)])];
      },
      unregisterPushToken(member, { pushToken }) {
        const tokens = world.state.chat.push_tokens;
        tokens[member] = (tokens[member] ?? []).filter((token) => token !== pushToken);
      },
    } satisfies Record<string, Operation>,
  };
}
export type Rooms = ReturnType<typeof createRooms>;
export type Operation = (member: string, args: Fields, connection: unknown) => unknown;

/** The app changes the data of a message through the main service. */
export const chatRoutes = [
  resident.put('/chat/:channel/:message/data', ({ world, user, body }, channel, message) => {
    const isMember = String(user.id) in (world.state.chat.rooms[channel ?? '']?.read_until ?? {});
    const entry = world.state.chat.entries[channel ?? '']?.find(({ id }) => String(id) === message);
    if (!isMember || !entry) throw new Refusal(404, 'There is no such message.', 'not_found');
    entry.data = textOf(body.data);
    return {};
  }),
];
