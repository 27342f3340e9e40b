import type { ChecklistInfo, ChecklistSettings, Id } from '@core/api/types';
import { addressOf } from '../addresses';
import { day } from './dates';

const settings = (): ChecklistSettings => ({
  event: 'Move-in Date',
  daysAfter: 7,
  fileContent: addressOf('pages', '/terms/move-in'),
  disclosure:
    'What you note here protects your deposit: damage that was there before you moved in is not yours to pay for.',
});

/** The move-in checklists by user id, and what the properties set for them. */
export const seedChecklists = () => ({
  checklists: {
    101: { id: null, checklistStatus: 'Not Started', resetChecklistDate: day({ days: -2 }) },
  } as Record<string, Omit<ChecklistInfo, 'id'> & { id?: Id | null }>,
  checklist_settings: { 11: settings(), 12: settings(), 13: settings() } as Record<string, ChecklistSettings>,
  /** Also by user id: the addresses of the signatures, and the answers about the repairs that follow. */
  signatures: {} as Record<string, string>,
  follow_ups: {} as Record<string, Record<string, unknown>[]>,
});
