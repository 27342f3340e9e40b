import type { Schema } from '../schema';

/** Ids come as numbers from the older services and as texts from the newer ones; compare them as texts. */
export type Id = number | string;
export const Id: Schema<Id> = (value) =>
  typeof value === 'number' || typeof value === 'string' ? value : undefined;

/** A list that may come in pages. If it does, the headers have the number of this page and the number of pages. */
export type Paged<T> = { data: T[]; headers: { 'total-pages'?: string; 'page-number'?: string } };
