/**
 * `own`: the service creates the checklist if there is none.
 * `shared`: it is visible only after the property manager has reset it.
 */
export type ChecklistAccess = 'own' | 'shared' | 'none';

/** `pms`: the property's management system. Most properties name none. */
export function getChecklistAccess(pms: string | undefined, accountNumber = ''): ChecklistAccess {
  if (pms !== 'yardi') return 'own';
  // In Yardi, account numbers of leaseholders begin with "t" and those of roommates with "r".
  if (accountNumber.startsWith('t')) return 'own';
  return accountNumber.startsWith('r') ? 'shared' : 'none';
}
