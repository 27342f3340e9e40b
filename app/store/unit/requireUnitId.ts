import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '../authorization/selectors';
import { select } from '../effects';

/** For requests about the home: somebody who was removed from it has none. */
export function* requireUnitId() {
  const unitId = yield* select(authSelector.getUnitId);
  if (unitId === undefined) throw new Error(appMessages.noHome);
  return unitId;
}
