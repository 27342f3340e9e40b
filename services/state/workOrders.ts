import type {
  Id,
  OptionChoice,
  PmsOption,
  WorkOrder,
  WorkOrderOption,
  WorkOrderOptions,
} from '@core/api/types';
import { moment } from './dates';

export type KeptWorkOrder = WorkOrder & { id: number; answers: PmsOption[]; photos: string[] };

const under = (parent: string, choices: Record<Id, string>): OptionChoice[] =>
  Object.entries(choices).map(([id, name]) => ({ id: Number(id), name, dependent_value: parent }));

const choices = (first: number, ...names: string[]): OptionChoice[] =>
  names.map((name, index) => ({ id: first + index, name }));

// The difficult cases of such forms: an entry "Other" in several places, a hidden question that another control
// answers, one that is required only after another, and answers that are selected by default.
const questions = (): WorkOrderOption[] => [
  {
    option_name: 'category',
    option_display_name: 'Category',
    option_type: 'category',
    option_required: true,
    next_level_name: 'category',
    next_level: choices(1, 'Plumbing', 'Electrical', 'Appliances', 'Pest control'),
  },
  {
    option_name: 'sub_category',
    option_display_name: 'Sub-category',
    mobile_type: 'hidden',
    option_required: true,
    dependent_on: 'category',
    next_level: [
      ...under('Plumbing', { 11: 'Leak', 12: 'Clogged drain', 13: 'No hot water', 19: 'Other' }),
      ...under('Electrical', { 21: 'No power', 22: 'Light out', 29: 'Other' }),
      ...under('Appliances', { 31: 'Dishwasher', 32: 'Refrigerator', 33: 'Washer / dryer' }),
    ],
  },
  {
    option_name: 'room',
    option_display_name: 'Which room?',
    option_required: true,
    next_level_name: 'room',
    next_level: choices(41, 'Kitchen', 'Bathroom', 'Bedroom', 'Whole home'),
  },
  {
    option_name: 'item',
    option_display_name: 'What needs attention?',
    option_required: true,
    dependent_on: 'room',
    next_level: [
      ...under('Kitchen', { 51: 'Sink', 52: 'Stove', 53: 'Cabinets' }),
      ...under('Bathroom', { 54: 'Shower', 55: 'Toilet', 56: 'Sink' }),
      ...under('Bedroom', { 57: 'Window', 58: 'Closet' }),
    ],
  },
  {
    option_name: 'priority',
    option_display_name: 'How urgent is it?',
    option_default: 'This week',
    next_level: choices(61, 'Today', 'This week', 'No hurry'),
  },
  {
    option_name: 'permission_to_enter',
    option_display_name: 'May we come in while you are out?',
    option_type: 'toggle',
    option_default: 'true',
  },
  {
    option_name: 'pets',
    option_display_name: 'Pets at home?',
    option_type: 'toggle',
    next_level_name: 'pets',
  },
  {
    option_name: 'pet_notes',
    option_display_name: 'What should we know about them?',
    option_type: 'text',
    option_required: true,
    dependent_on: 'pets',
    dependent_value: 'true',
  },
];

const order = (id: number, days: number, given: Omit<WorkOrder, 'reported_date'>): KeptWorkOrder => ({
  id,
  reported_date: moment({ days: -days }),
  answers: [],
  photos: [],
  ...given,
});

const orders = () => [
  order(2, 3, {
    message: 'The bathroom fan rattles.',
    reported_by: 'Jordan Rivera',
    calculated_status: 'open',
  }),
  order(3, 9, { message: 'Balcony door is hard to close.', reported_by: 'Alex Rivera' }),
  order(1, 61, { message: 'Replace the smoke detector’s battery.', calculated_status: 'closed' }),
];

/** Each home's work orders, newest first, and what every property asks about a new one. */
export const seedWorkOrders = () => ({
  work_orders: { 201: orders() } as Record<string, KeptWorkOrder[]>,
  work_order_options: { options: questions(), images: true, multi_images: true } as WorkOrderOptions,
});
