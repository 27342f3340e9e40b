import type { Paged } from '@core/api/types';
import type { PagedList } from './actions';

/** Without its headers an answer counts as the last page: `NaN` is never less than anything. */
export const toPagedList = <T>({ data, headers }: Paged<T>): PagedList<T> => ({
  data,
  nextPage: Number(headers['page-number'] || NaN) + 1,
  totalPages: Number(headers['total-pages'] || NaN),
});

export const toFirstPage = <T>(page: Paged<T>): PagedList<T> => ({ ...toPagedList(page), nextPage: 2 });
