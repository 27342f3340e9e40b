import type { ReminderFrequency } from '@core/api/types';

/** How often a reminder goes out, in the order in which it is offered. */
export const reminderFrequencyMap: Readonly<Record<ReminderFrequency, string>> = {
  M: 'monthly',
  Q: 'quaterly',
  B: 'biannually',
  A: 'annually',
};
