import { WorkOrderOption } from '@core/api/types';
import {
  type Answers,
  getCategories,
  getCategoryValue,
  getPmsOptions,
  readQuestions,
  typed,
} from './questions';

const category: WorkOrderOption = {
  option_name: 'category',
  option_type: 'category',
  option_required: true,
  next_level_name: 'category',
  next_level: [
    { id: 1, name: 'Plumbing' },
    { id: 2, name: 'Pests' },
  ],
};
const subCategory: WorkOrderOption = {
  option_name: 'sub',
  mobile_type: 'hidden',
  option_required: true,
  dependent_on: 'category',
  next_level: [{ id: 11, name: 'Leak', dependent_value: 'Plumbing' }],
};
const room: WorkOrderOption = {
  option_name: 'room',
  next_level_name: 'room',
  next_level: [
    { id: 3, name: 'Kitchen' },
    { id: 4, name: 'Hall' },
  ],
};
const item: WorkOrderOption = {
  option_name: 'item',
  option_required: true,
  dependent_on: 'room',
  next_level_name: 'item',
  next_level: [
    { id: 31, name: 'Sink', dependent_value: 'Kitchen' },
    { id: 32, name: 'Stove', dependent_value: 'Kitchen' },
  ],
};
const detail: WorkOrderOption = {
  option_name: 'detail',
  option_type: 'text',
  dependent_on: 'item',
  dependent_value: 'Sink',
};
const pets: WorkOrderOption = { option_name: 'pets', option_type: 'toggle', next_level_name: 'pets' };
const petNotes: WorkOrderOption = {
  option_name: 'notes',
  option_type: 'text',
  option_required: true,
  dependent_on: 'pets',
  dependent_value: 'true',
};
const kitchen = { id: 3, name: 'Kitchen' };
const sink = { id: 31, name: 'Sink' };

type Outcome = { shown: string; missing: string; sent: Record<string, unknown> };

test.each<[string, WorkOrderOption[], Answers, Outcome]>([
  [
    'nothing is answered',
    [category, subCategory, room, item, detail],
    {},
    { shown: 'category room', missing: 'category', sent: {} },
  ],
  [
    'a category brings the answer of a question that is never drawn',
    [category, subCategory],
    { category: typed('Plumbing'), sub: { id: 11, name: 'Leak' } },
    { shown: 'category', missing: '', sent: { category: 'Plumbing', sub: 11 } },
  ],
  [
    'a sub-category of another category goes',
    [category, subCategory],
    { category: typed('Pests'), sub: { id: 11, name: 'Leak' } },
    { shown: 'category', missing: '', sent: { category: 'Pests' } },
  ],
  [
    'a required question counts while it is shown',
    [room, item],
    { room: kitchen },
    { shown: 'room item', missing: 'item', sent: { room: 3 } },
  ],
  [
    'an answer that is no longer offered goes, with what depends on it',
    [room, item, detail],
    { room: { id: 4, name: 'Hall' }, item: sink, detail: typed('drips') },
    { shown: 'room', missing: '', sent: { room: 4 } },
  ],
  [
    'a question may stand before the one it depends on',
    [detail, item, room],
    { room: kitchen, item: sink, detail: typed('drips') },
    { shown: 'detail item room', missing: '', sent: { detail: 'drips', item: 31, room: 3 } },
  ],
  [
    'a switch that is on asks for more',
    [pets, petNotes],
    { pets: typed('true') },
    { shown: 'pets notes', missing: 'notes', sent: { pets: 'true' } },
  ],
  [
    'and asks nothing when it is off again',
    [pets, petNotes],
    { pets: typed('false'), notes: typed('A cat') },
    { shown: 'pets', missing: '', sent: { pets: 'false' } },
  ],
  [
    'an answer given beforehand counts for the rules, for other questions and in what is sent',
    [{ ...pets, option_required: true, option_default: true }, petNotes],
    {},
    { shown: 'pets notes', missing: 'notes', sent: { pets: 'true' } },
  ],
  [
    'a switch that has to be answered counts as it stands',
    [{ ...pets, option_required: true }, petNotes],
    {},
    { shown: 'pets', missing: '', sent: { pets: 'false' } },
  ],
  [
    'a choice is given by its name or its id, and is none when it is not offered',
    [
      { ...room, option_default: 'Hall' },
      { ...room, option_name: 'second', option_default: 3 },
      { ...room, option_name: 'third', option_required: true, option_default: 'Attic' },
    ],
    {},
    { shown: 'room second third', missing: 'third', sent: { room: 4, second: 3 } },
  ],
  [
    'where the chosen one is no longer offered, the one given beforehand counts again',
    [room, { ...item, option_default: 'Stove' }],
    { room: kitchen, item: { id: 99, name: 'Shower' } },
    { shown: 'room item', missing: '', sent: { room: 3, item: 32 } },
  ],
  [
    'a text that was emptied stays empty',
    [{ ...petNotes, dependent_on: undefined, option_default: 'None' }],
    { notes: typed('') },
    { shown: 'notes', missing: 'notes', sent: {} },
  ],
  [
    'what can never be drawn is never required',
    [
      { ...petNotes, dependent_on: 'nobody' },
      { option_name: 'signature', mobile_type: 'drawing', option_required: true },
      { ...item, dependent_on: 'item' },
    ],
    {},
    { shown: '', missing: '', sent: {} },
  ],
  [
    'what can’t be answered doesn’t keep anybody from sending the rest',
    [
      { ...room, option_required: true, next_level: [] },
      { ...item, dependent_on: undefined, next_level: [{ name: 'Sink', next_level: [] }] },
    ],
    {},
    { shown: 'room item', missing: '', sent: {} },
  ],
])('%s', (_, options, answers, outcome) => {
  const questions = readQuestions(options, answers);
  const names = (which: 'controlVisible' | 'isMissing') =>
    questions.flatMap((question) => (question[which] ? question.name : [])).join(' ');
  expect<Outcome>({
    shown: names('controlVisible'),
    missing: names('isMissing'),
    sent: Object.fromEntries(getPmsOptions(questions).map(({ name, id }) => [name, id])),
  }).toEqual(outcome);
});

test('each "Other" answers for the category in which it was pressed', () => {
  const others = ['Plumbing', 'Pests'].map((parent, index) => ({
    id: 19 + index,
    name: 'Other',
    dependent_value: parent,
  }));
  const options = [category, { ...subCategory, next_level: others }];
  const [question] = readQuestions(options, {});
  const entries = question ? getCategories(question, options).flatMap((entry) => entry.entries) : [];
  const picked = entries.map(({ answers }) => {
    const questions = readQuestions(options, answers);
    return [questions[0] && getCategoryValue(questions[0], options, questions), ...getPmsOptions(questions)];
  });
  expect(picked).toEqual([
    ['Plumbing - Other', { name: 'category', id: 'Plumbing' }, { name: 'sub', id: 19 }],
    ['Pests - Other', { name: 'category', id: 'Pests' }, { name: 'sub', id: 20 }],
  ]);
});

test('a choice that only groups others is none, and holds those that can be chosen', () => {
  const rooms = { name: 'Kitchen', next_level: [{ id: 31, name: 'Sink' }] };
  const grouped = WorkOrderOption({
    ...room,
    option_required: true,
    option_default: 'Kitchen',
    next_level: [rooms],
  });
  const options = grouped ? [grouped] : [];
  expect(readQuestions(options, {})).toMatchObject([{ isMissing: true, selectOptions: [rooms] }]);
  expect(readQuestions(options, { room: sink })).toMatchObject([{ isMissing: false, answer: sink }]);

  const pipes = { name: 'Pipes', dependent_value: 'Plumbing', next_level: [{ id: 11, name: 'Leak' }] };
  const nested = [
    { ...category, next_level: [{ name: 'Plumbing' }] },
    { ...subCategory, next_level: [pipes] },
  ];
  const [question] = readQuestions(nested, {});
  const leak = question && getCategories(question, nested)[0]?.entries[0]?.entries[0];
  expect(getPmsOptions(readQuestions(nested, leak?.answers ?? {}))).toEqual([
    { name: 'category', id: 'Plumbing' },
    { name: 'sub', id: 11 },
  ]);
});
