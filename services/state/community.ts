import { DateTime } from 'luxon';
import type { CommunityEvent, CommunityUser, Post, PostReply } from '@core/api/types';
import { addressOf } from '../addresses';

type Person = { user_id: number; name: string; role: string };
const staff: Person = { user_id: 901, name: 'Morgan Bell', role: 'property_staff' };
const neighbours: readonly Person[] = [
  { user_id: 911, name: 'Priya Nair', role: 'resident' },
  { user_id: 912, name: 'Tom Keller', role: 'resident' },
  { user_id: 913, name: 'Maya Santos', role: 'resident' },
  { user_id: 914, name: 'Henry Osei', role: 'resident' },
];
const picture = (kind: 'person' | 'card', name: string) =>
  addressOf('pages', `/pictures/${kind}/${name.replaceAll(' ', '-')}`);
const author = (person: Person): CommunityUser => ({ ...person, picture: picture('person', person.name) });
const neighbour = (index: number) => author(neighbours[index % neighbours.length] ?? staff);

const news: readonly [title: string, body: string][] = [
  [
    'The pool opens on Saturday',
    'Towels are at the gate, and the grill is yours from noon. The rules: https://www.example.com/pool',
  ],
  ['Found: a small grey cat', 'She is warm, fed and very talkative. Knock at 2C if she is yours.'],
  ['New bike racks in the garage', 'Twenty more places by the east ramp. Old tags stay valid.'],
  ['Who plays chess?', 'I have a board and two free evenings. The lounge is quiet on Tuesdays.'],
  [
    'Water off on Thursday, 9 to 11',
    'The plumbers change two valves in the basement. Please fill a jug before.',
  ],
  ['Free to a good home', 'A desk lamp, two bookshelves and a very large fern. First come, first served.'],
];
const answers = ['Thank you for telling us!', 'Count me in.', 'Is there still room?', 'That made my day.'];

const reply = (id: number, hours: number): PostReply => ({
  id,
  body: answers[id % answers.length] ?? '',
  user: neighbour(id),
  inserted_at: DateTime.now().minus({ hours }).toUTC().toISO(),
});

function post(index: number): Post & { thread_id: string } {
  const [title, body] = news[index % news.length] ?? ['', ''];
  const replies = Array.from({ length: index % 4 }, (_, n) => reply(index * 10 + n, index * 7 + 2 - n / 2));
  return {
    thread_id: String(5000 + index),
    title,
    body,
    user: index % 3 === 0 ? author(staff) : neighbour(index),
    created_at: Math.floor(
      DateTime.now()
        .minus({ hours: index * 9 + 2 })
        .toSeconds(),
    ),
    likes_by: neighbours.slice(0, (index * 3) % 5).map(({ user_id }) => ({ user_id })),
    replies,
    metadata: index % 2 === 0 ? { images: [picture('card', title)] } : {},
  };
}

/** Each with the hour at which it starts. */
const occasions = [
  ['Rooftop breakfast', 9],
  ['Yoga in the courtyard', 18],
  ['Movie night', 20],
  ['Repair café', 15],
  ['Plant swap', 11],
] as const;

function event(index: number): CommunityEvent & { thread_id: string } {
  const [title, hours] = occasions[index % occasions.length] ?? occasions[0];
  const start = DateTime.now()
    .startOf('day')
    .plus({ days: 2 + index * 6, hours });
  return {
    thread_id: String(7000 + index),
    title,
    body: 'Bring a neighbour you have not met yet. Coffee, tea and something sweet are on us.',
    event_datetime: start.toSeconds(),
    event_end_datetime: start.plus({ hours: 2 }).toSeconds(),
    rsvps: neighbours
      .slice(0, index % 4)
      .map(({ user_id, name }) => ({ user_id, picture: picture('person', name) })),
    metadata: index % 2 === 0 ? { images: [picture('card', title)] } : {},
  };
}

const threads = <T extends { thread_id: string }>(count: number, create: (index: number) => T) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => create(index)).map((thread) => [thread.thread_id, thread]),
  );

/** Several pages of posts, and events for the next half year. */
export const seedCommunity = () => ({ posts: threads(32, post), events: threads(28, event) });
