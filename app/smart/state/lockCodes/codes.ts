import type { Id, LockCode, LockCodeInfo } from '@core/api/types';
import { sameId } from '@core/utils/sameId';

// Changes of the codes that a lock has.

const WAITING = ' - - - - -';

/** A code that the hub is yet to create has a row already, under a temporary id. */
export const addWaiting = (codes: LockCode[], id: Id, type: string): LockCode[] => [
  ...codes,
  { id, type, code: WAITING },
];

/** What was being created when the app ended, in any lock: nobody waits any more for the hub's answer. */
export const withoutWaiting = (codes: Record<string, LockCode[]>) =>
  Object.fromEntries(
    Object.entries(codes).map(([lock, list]) => [lock, list.filter(({ code }) => code !== WAITING)]),
  );

export const remove = (codes: LockCode[], codeId: Id) => codes.filter(({ id }) => !sameId(id, codeId));

export function add(
  codes: LockCode[],
  { resource_code_id: id, type = '', code = '', ...info }: Partial<LockCodeInfo>,
) {
  if (id === undefined || codes.some((listed) => sameId(listed.id, id))) return codes;
  return [...codes, { id, type, code, expiration: info.expiration, confirmed: info.confirmed }];
}

/** The hub's own event may have listed a new code before the answer to its creation arrives: it stands there once. */
export function update(codes: LockCode[], codeId: Id, info: Partial<LockCodeInfo>): LockCode[] {
  if (!codes.some(({ id }) => sameId(id, codeId))) return codes;
  return codes.flatMap((code) => {
    if (!sameId(code.id, codeId)) return sameId(code.id, info.resource_code_id) ? [] : code;
    return {
      id: info.resource_code_id ?? code.id,
      type: info.type ?? code.type,
      code: info.code ?? code.code,
      expiration: info.expiration,
      confirmed: info.confirmed,
    };
  });
}

/** The hub has created the code. Its list may have been read meanwhile, and that knows no temporary ids. */
export const confirm = (codes: LockCode[], temporaryId: Id, info: LockCodeInfo): LockCode[] =>
  codes.some(({ id }) => sameId(id, temporaryId)) ? update(codes, temporaryId, info) : add(codes, info);
