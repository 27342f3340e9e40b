import type { Id, MobileSettings, PropertyBasicInfo } from '@core/api/types';
import { object } from '@core/utils/object';

type Inputs = {
  settings: MobileSettings;
  propertyId: Id;
  unitId: Id;
  /** Empty until it has loaded. */
  property: PropertyBasicInfo;
  accountNumber: string;
};

/** `own`: the service creates the checklist if there is none. `shared`: visible only after the office has reset it. */
export type ChecklistAccess = 'own' | 'shared' | 'none';

const isKnown = (id: Id) => Number(id) > 0;

/** Returns `undefined` while it can't be decided yet, or when the property has no checklist. */
export function getChecklistAccess({
  settings,
  propertyId,
  unitId,
  property,
  accountNumber,
}: Inputs): ChecklistAccess | undefined {
  if (!settings.move_in_checklist || !isKnown(propertyId) || !isKnown(unitId)) return undefined;
  if (object.isEmpty(property)) return undefined;
  if (property.pms !== 'yardi') return 'own';
  // In Yardi, account numbers of leaseholders begin with "t" and those of roommates with "r".
  if (!accountNumber) return undefined;
  if (accountNumber.startsWith('t')) return 'own';
  return accountNumber.startsWith('r') ? 'shared' : 'none';
}
