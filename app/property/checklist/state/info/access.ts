import type { Id, MobileSettings, PropertyBasicInfo } from '@core/api/types';
import { object } from '@core/utils/object';

type Inputs = {
  settings: MobileSettings;
  propertyId: Id;
  unitId: Id;
  /** Empty until it has arrived. */
  property: PropertyBasicInfo;
  accountNumber: string;
};

/** `own`: the service makes the checklist where there is none. `shared`: it shows once the office has reset it. */
export type ChecklistAccess = 'own' | 'shared' | 'none';

const isKnown = (id: Id) => Number(id) > 0;

/** Which part a resident has in the home's move-in checklist; nothing while that can't be said yet. */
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
  // There a leaseholder's number begins with "t" and a roommate's with "r".
  if (!accountNumber) return undefined;
  if (accountNumber.startsWith('t')) return 'own';
  return accountNumber.startsWith('r') ? 'shared' : 'none';
}
