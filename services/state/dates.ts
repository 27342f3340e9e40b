import { DateTime } from 'luxon';

/** A calendar day like "2026-07-01". The dates of all sample data are relative to today. */
export const day = (offset: { months?: number; days?: number } = {}) =>
  DateTime.now().plus(offset).toISODate();
export const firstOfMonth = (months: number) => DateTime.now().startOf('month').plus({ months }).toISODate();
export const endOfMonth = (months: number) => DateTime.now().plus({ months }).endOf('month').toISODate();
export const moment = (offset: { months?: number; days?: number; hours?: number }) =>
  DateTime.utc().plus(offset).toISO();
