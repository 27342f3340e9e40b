import {
  date,
  either,
  extend,
  flag,
  type Schema,
  listOf,
  mapOf,
  required,
  number,
  oneOf,
  withDefault,
  record,
  text,
} from './schema';
import { MobileSettings, PostReply } from './types';

const card = record({ kind: required(oneOf('card')), month: either(number, text) });
const account = record({ kind: required(oneOf('account')), name: text });

test.each<[what: string, schema: Schema<unknown>, value: unknown, read: unknown]>([
  ['a number is also a text', text, 12.5, '12.5'],
  ['a record is no text', text, {}, undefined],
  ['a written number is one', number, '-3.5', -3.5],
  ['an empty text is no number', number, ' ', undefined],
  ['a number is no date', date, 20210301, undefined],
  [
    'a moment may be written with a blank',
    date,
    '2026-12-01 09:30:00.5+00:00',
    '2026-12-01T09:30:00.5+00:00',
  ],
  ['a day may be written as Americans do', date, '2/1/2026', '2026-02-01'],
  ['and so may a moment', date, '12/01/2026 09:30', '2026-12-01T09:30'],
  ['what no calendar has is no date', date, '25/12/2026', undefined],
  ['nor is a text that begins like one', date, '2026-12-01 at noon', undefined],
  [
    'the time of a comment may be written in milliseconds',
    PostReply,
    { id: 1, body: 'Hi', inserted_at: 1772359200000 },
    { id: 1, body: 'Hi', inserted_at: '2026-03-01T10:00:00.000Z' },
  ],
  ['a text is no flag', flag, 'false', undefined],
  [
    'only a property may write its switches otherwise',
    MobileSettings,
    { chat: 1, payment: 'true', packages: '0', engage: 'on' },
    { chat: true, payment: true, packages: false },
  ],
  ['a list loses what has another type', listOf(text), ['a', null, {}, 1], ['a', '1']],
  ['a record is no list', listOf(text), { 0: 'a' }, undefined],
  ['a list is no record', record({}), [], undefined],
  ['a map loses what has another type', mapOf(text), { a: 'A', b: null, c: ['C'] }, { a: 'A' }],
  ['odd fields are absent, unknown ones stay', record({ a: text, b: text }), { a: [], c: null }, { c: null }],
  [
    'a record isn’t one without what it needs',
    listOf(record({ id: required(text) })),
    [{ id: 1 }, {}],
    [{ id: '1' }],
  ],
  ['what is absent may have a value', record({ rooms: withDefault(listOf(text), []) }), {}, { rooms: [] }],
  [
    'more fields are read too',
    extend(card, { limit: number }),
    { kind: 'card', limit: 'x' },
    { kind: 'card' },
  ],
  [
    'of several schemas the one that fits',
    either(card, account),
    { kind: 'account', name: 1 },
    { kind: 'account', name: '1' },
  ],
  [
    'a value that fits one of them as it is stays so',
    card,
    { kind: 'card', month: '07' },
    { kind: 'card', month: '07' },
  ],
])('%s', (_what, schema, value, read) => {
  expect(schema(value)).toEqual(read);
});
