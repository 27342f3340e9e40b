import type { Id, LockCode, LockCodeInfo } from '@core/api/types';
import { sameId } from '@core/utils/sameId';

// Pure changes of a lock's list of codes.

const WAITING = ' - - - - -';

/** Adds a row with a temporary id for a code that the hub hasn't created yet. */
export const addWaiting = (codes: LockCode[], id: Id, type: string): LockCode[] => [
  ...codes,
  { id, type, code: WAITING },
];

/** After a restart no worker waits for the codes that were being created. */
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

/** The hub's event may have added a new code before the answer arrives, so the duplicate is removed. */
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

/** Replaces the temporary row, or adds the code when the list was read in the meantime. */
export const confirm = (codes: LockCode[], temporaryId: Id, info: LockCodeInfo): LockCode[] =>
  codes.some(({ id }) => sameId(id, temporaryId)) ? update(codes, temporaryId, info) : add(codes, info);
