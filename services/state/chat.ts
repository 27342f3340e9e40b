import { addressOf } from '../addresses';
import { seedPeople, type User } from './people';

export type ChatRoom = {
  url: string;
  name: string;
  custom_type: string;
  /** A JSON text. */
  data: string;
  meta_data: Record<string, string>;
  /** The members, each with the time up to which they have read. */
  read_until: Record<string, number>;
};
/** A message without an author comes from the service itself. */
export type ChatEntry = {
  id: number;
  from?: string;
  text: string;
  /** Milliseconds. */
  created_at: number;
  data: string;
};

export const bot = {
  userId: 'bexo',
  nickname: 'Bexo',
  profileUrl: addressOf('pages', '/pictures/person/Bexo'),
  metaData: { role: 'bot' },
};

const MANAGER = '109';
const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

type Line = [ago: number, from: string | undefined, text: string, data?: object];

const smallTalk = [
  'Is the pool open on Sunday?',
  'It is, from nine to six.',
  'Wonderful, thank you!',
  'The filter in my kitchen fan is due for a change, I think. Could somebody have a look at it this month?',
  'Of course. Would Thursday morning suit you?',
  'Thursday is perfect.',
  'Noted. We knock first, and leave a card if nobody is home.',
];

/** A conversation of several months: more than one page of it. */
const oldLines = (resident: string): Line[] =>
  Array.from({ length: 126 }, (_, index): Line => {
    const from = index % 2 ? MANAGER : resident;
    return [day * 2 + (126 - index) * 13 * hour, from, smallTalk[index % smallTalk.length] ?? ''];
  });

const sender = {
  user_id: MANAGER,
  nickname: 'Morgan Bell',
  picture: addressOf('pages', '/pictures/person/Morgan-Bell'),
};
const notice = (ago: number, title: string, text: string, more: object = {}): Line => [
  ago,
  MANAGER,
  text,
  { title, read: false, dismissed: false, sender, attachments: [], ...more },
];
const plan = { url: addressOf('pages', '/documents/garage-plan'), name: 'Garage plan.pdf', size: 48_200 };

function noticesOf(): Line[] {
  return [
    notice(40 * day, 'Welcome', 'Everything about your home comes here.', { read: true, dismissed: true }),
    notice(9 * day, 'Fire alarm test', 'The alarm sounds for a minute on Tuesday at 11.', { read: true }),
    notice(
      2 * day,
      'Garage cleaning',
      'The garage is washed on Friday. Please park outside from 8 to 12. Details: https://example.test/garage',
      { attachments: [plan] },
    ),
    notice(
      2 * hour,
      'Water off tomorrow',
      'We replace a valve between 10 and 11 in the morning. Your water is back before noon.',
    ),
  ];
}

type Seeded = Omit<ChatRoom, 'read_until' | 'data' | 'meta_data'> &
  Partial<ChatRoom> & { members: string[]; lines: Line[]; unread?: number };

function roomsOf({ id, first_name, unit_id }: User, people: User[]): Seeded[] {
  const own = String(id);
  const household = people.filter((other) => other.unit_id === unit_id).map((other) => String(other.id));
  const [other = own] = household.filter((member) => member !== own);
  return [
    {
      url: `notices-${id}`,
      name: 'Notifications',
      custom_type: 'NOTIFICATION',
      data: JSON.stringify({ notification_unread_count: 2 }),
      members: [own],
      lines: noticesOf(),
    },
    {
      url: `bexo-${id}`,
      name: 'Bexo',
      custom_type: 'TOLVA_BOT',
      members: [own, bot.userId],
      lines: [[6 * day, bot.userId, `Hi ${first_name}! Ask me about your home, day or night.`]],
    },
    {
      url: `announcements-${id}`,
      name: 'Announcements',
      custom_type: 'PROPERTY_ANNOUNCEMENT',
      meta_data: { r_roles: 'resident' },
      members: [own, MANAGER],
      lines: [
        [12 * day, MANAGER, 'The rooftop garden opens again on the first of the month.'],
        [3 * hour, MANAGER, 'Coffee and cake in the lobby this Saturday at three. Everybody is welcome!'],
      ],
      unread: 1,
    },
    {
      url: `management-${id}`,
      name: `Management, ${first_name}`,
      custom_type: 'PROPERTY_MANAGER_RESIDENT',
      members: [own, MANAGER],
      lines: [
        ...oldLines(own),
        [26 * hour, own, 'Good morning! A parcel of mine seems to be in the office.'],
        [25 * hour, MANAGER, 'It is, and it will wait for you. We are here until six.'],
      ],
    },
    {
      url: `unit-${unit_id}`,
      name: 'Household',
      custom_type: 'UNIT',
      members: household,
      lines: other === own ? [] : [[5 * hour, '106', 'I fed the cat. She will tell you otherwise.']],
    },
  ];
}

function build({ members, lines, unread = 0, ...room }: Seeded, now: number, firstId: number) {
  const entries = lines.map(([ago, from, text, data], index): ChatEntry => {
    return { id: firstId + index, from, text, created_at: now - ago, data: data ? JSON.stringify(data) : '' };
  });
  const read = unread ? (entries.at(-unread)?.created_at ?? now) - 1 : now;
  const read_until = Object.fromEntries(members.map((member) => [member, read]));
  return { room: { data: '', meta_data: {}, ...room, read_until }, entries };
}

/** Every resident with the rooms that a property opens for them. */
export function seedChat() {
  const people = Object.values(seedPeople().users).filter(
    ({ unit_id, status }) => unit_id && status === 'current',
  );
  const now = Date.now();
  const seeded = new Map(people.flatMap((person) => roomsOf(person, people)).map((room) => [room.url, room]));
  const built = [...seeded.values()].map((room, index) => build(room, now, 1 + index * 1000));
  return {
    chat: {
      /** Whether the staff answers by itself. */
      answers: true,
      rooms: Object.fromEntries(built.map(({ room }) => [room.url, room])) as Record<string, ChatRoom>,
      entries: Object.fromEntries(built.map(({ room, entries }) => [room.url, entries])) as Record<
        string,
        ChatEntry[]
      >,
      push_tokens: {} as Record<string, string[]>,
    },
  };
}
