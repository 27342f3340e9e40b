import { api } from '@core/api';
import type { ChecklistInfo, Id } from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { edit } from '@/store/edits/edit';
import { inTurn } from '@/store/inTurn';
import { type ActionOf, call, put, select, takeInTurn, type WorkerGroup } from '@/store/effects';
import { profileAction } from '@/store/profile/actions';
import { profileSelector } from '@/store/profile/selectors';
import { propertyInfoAction } from '@/store/propertyInfo/actions';
import { propertyInfoSelector } from '@/store/propertyInfo/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { getChecklistAccess } from './access';
import { mimoAction } from './actions';
import { mimoSelector } from './selectors';

/** Reads the property and the profile if they are missing: a link opened the checklist first, or a request failed. */
function* readAccess() {
  let property = yield* select(propertyInfoSelector.getKnownInfo);
  if (!property) {
    property = yield* call(api.getPropertyBasicInfo, yield* select(unitSelector.getPropertyId));
    yield* put(propertyInfoAction.fetchPropertyBasicInfoSuccess(property));
  }
  let profile = yield* select(profileSelector.getKnownProfile);
  if (property.pms === 'yardi' && !profile) {
    profile = yield* call(api.getUser, yield* select(authSelector.getUserId));
    yield* put(profileAction.fetchProfileSuccess(profile));
  }
  return getChecklistAccess(property.pms, profile?.pms_primary_account_number);
}

/** Requests run one after the other: two at once would create two checklists. */
const readChecklistInfo = inTurn<ChecklistInfo>('checklist', function* () {
  const access = yield* call(readAccess);
  const userId = yield* select(authSelector.getUserId);
  const propertyId = yield* select(unitSelector.getPropertyId);
  const unitId = yield* select(unitSelector.getUnitId);
  const unitName = yield* select(unitSelector.getUnitName);
  const propertyName = yield* select(unitSelector.getPropertyName);
  const read = (isToBeMade: boolean) =>
    call(api.getMimoChecklistInfo, userId, propertyId, unitId, unitName, propertyName, isToBeMade);

  const found = yield* read(false);
  if (access === 'own') return yield* read(true);
  return access === 'shared' && found.resetChecklistDate ? found : {};
});

/** For workers that need the answer. Throws if it can't be read. */
export function* refreshChecklistInfo() {
  const info = yield* call(readChecklistInfo);
  yield* put(mimoAction.fetchChecklistInfoSuccess(info));
  return info;
}

/** Accepts the terms of the inspection. Tells whether it succeeded. */
export function* acceptTerms(checklistId: Id) {
  return yield* edit(undefined, {
    thing: 'checklist terms',
    ask: () => call(api.submitTermsCondition, checklistId),
    *verify() {
      return (yield* call(refreshChecklistInfo)).tcSignOff === 'Yes';
    },
    explain: appMessages.failedToSubmitTermsCondition,
  });
}

/**
 * Screens request the checklist info at each visit. It is first read as soon as the home is known, so that the portal
 * has its banner before the resident opens the tab.
 */
function* fetchChecklistInfo({ type }: ActionOf<'FETCH_CHECKLIST_INFO' | PropertyIsRead>) {
  const isAsked = type === 'FETCH_CHECKLIST_INFO';
  if (!(yield* select(mimoSelector.canAsk))) return;
  if (!isAsked && (yield* select(mimoSelector.getChecklistInfo))) return;
  const explain = isAsked ? appMessages.failedToGetChecklistInfo : undefined;
  yield* carryOut(mimoAction, 'fetchChecklistInfo', readChecklistInfo, explain);
}

type PropertyIsRead = 'FETCH_PROPERTY_BASIC_INFO_SUCCESS' | 'FETCH_PROPERTY_BASIC_INFO_ERROR';

export const checklistInfoWorkers: WorkerGroup = {
  defaultWatchers: [
    takeInTurn(
      ['FETCH_CHECKLIST_INFO', 'FETCH_PROPERTY_BASIC_INFO_SUCCESS', 'FETCH_PROPERTY_BASIC_INFO_ERROR'],
      fetchChecklistInfo, // in turn, because a cancelled request could still create a checklist
    ),
  ],
};
