import type { Id } from './common';

export type WorkOrder = {
  reported_date?: string;
  message?: string;
  reported_by?: string;
  calculated_status?: string;
};

export type OptionChoice = {
  id: Id;
  name: string;
  /** The parent question's answer under which this choice is offered. */
  dependent_value?: string;
  next_level?: OptionChoice[];
};

/** One question of the form: which are asked is up to the property. */
export type WorkOrderOption = {
  option_name: string;
  option_display_name?: string;
  option_type?: 'select' | 'text' | 'toggle' | 'category';
  /** Goes before `option_type` on phones. */
  mobile_type?: string;
  option_required?: boolean;
  option_default?: string | number | boolean;
  next_level?: OptionChoice[];
  next_level_name?: string;
  dependent_on?: string;
  dependent_value?: string;
};

export type WorkOrderOptions = { options?: WorkOrderOption[]; images?: boolean; multi_images?: boolean };

export type PmsOption = { name: string; id: Id };
export type NewWorkOrder = { userId: Id | undefined; message: string; options: PmsOption[] };
