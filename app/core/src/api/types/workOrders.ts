import {
  date,
  either,
  flag,
  type Schema,
  listOf,
  required,
  number,
  type Infer,
  record,
  text,
  textOf,
} from '../schema';
import { Id } from './common';

export const WorkOrder = record({
  reported_date: date,
  message: text,
  reported_by: text,
  calculated_status: text,
});
export type WorkOrder = Infer<typeof WorkOrder>;

export type OptionChoice = {
  /** Absent from a choice that only groups others: "Kitchen" with its "Sink" and "Oven". */
  id?: Id;
  name: string;
  /** The parent question's answer under which this choice is offered. */
  dependent_value?: string;
  next_level?: OptionChoice[];
};
export const OptionChoice: Schema<OptionChoice> = record({
  id: Id,
  name: required(text),
  dependent_value: text,
  next_level: (value: unknown) => listOf(OptionChoice)(value),
});

/** One question of the form. The property decides which ones are asked. */
export const WorkOrderOption = record({
  option_name: required(text),
  option_display_name: text,
  option_type: textOf<'select' | 'text' | 'toggle' | 'category'>(),
  /** Used instead of `option_type` on phones. */
  mobile_type: text,
  option_required: flag,
  option_default: either(text, number, flag),
  next_level: listOf(OptionChoice),
  next_level_name: text,
  dependent_on: text,
  dependent_value: text,
});
export type WorkOrderOption = Infer<typeof WorkOrderOption>;

export const WorkOrderOptions = record({
  options: listOf(WorkOrderOption),
  images: flag,
  multi_images: flag,
});
export type WorkOrderOptions = Infer<typeof WorkOrderOptions>;

export type PmsOption = { name: string; id: Id };

export type NewWorkOrder = { userId: Id | undefined; message: string; options: PmsOption[] };
