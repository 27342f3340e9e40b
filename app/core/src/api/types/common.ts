import type { Schema } from '../schema';

/** Ids come as numbers from the older services and as texts from the newer ones; compare them as texts. */
export type Id = number | string;
export const Id: Schema<Id> = (value) =>
  typeof value === 'number' || typeof value === 'string' ? value : undefined;

/** An answer of which only some lists are pages: the headers say where the list stands. */
export type Paged<T> = { data: T[]; headers: { 'total-pages'?: string; 'page-number'?: string } };
