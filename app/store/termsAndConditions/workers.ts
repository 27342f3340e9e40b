import { api } from '@core/api';
import type { TermsType } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '../authorization/selectors';
import { edit } from '../edits/edit';
import {
  type ActionOf,
  call,
  put,
  select,
  takeEvery,
  takeLatest,
  takeLeading,
  type WorkerGroup,
} from '../effects';
import { termsAndConditionsAction } from './actions';
import { termsAndConditionsSelector } from './selectors';

const log = createLoggerWithTag('TermsAndConditions');

/** Reads the terms and returns whether they are accepted. If the app's own terms aren't, a sheet asks for consent. */
function* readTerms(tncType: TermsType) {
  const userId = yield* select(authSelector.getUserId);
  const terms = yield* call(api.getLatestTermsAndConditions, userId, tncType);
  yield* put(termsAndConditionsAction.fetchTermsAndConditionsSuccess({ ...terms, tncType }));
  const areAccepted = yield* select(termsAndConditionsSelector.getHasAcceptedTerms, tncType);
  if (tncType === 'resident')
    yield* put(
      areAccepted
        ? termsAndConditionsAction.hideTermsAndConditionsBottomSheet()
        : termsAndConditionsAction.showTermsAndConditionsBottomSheet(),
    );
  return areAccepted;
}

/** The app's start waits for its own terms only if none are stored yet. */
export function* fetchTermsAndConditions({ tncType = 'resident' }: ActionOf<'FETCH_TERMS_AND_CONDITIONS'>) {
  try {
    const isKnown = yield* select(termsAndConditionsSelector.isKnown);
    if (tncType === 'resident' && !isKnown)
      yield* put(termsAndConditionsAction.fetchTermsAndConditionsStart());
    yield* call(readTerms, tncType);
  } catch (error) {
    log('Fetch Terms And Conditions Error', error);
    yield* put(termsAndConditionsAction.fetchTermsAndConditionsError());
  }
}

const readOwnTerms = () => fetchTermsAndConditions(termsAndConditionsAction.fetchTermsAndConditions());

function* acceptTermsAndConditions({ termsId, tncType }: ActionOf<'UPDATE_TERMS_AND_CONDITIONS'>) {
  yield* put(termsAndConditionsAction.acceptTermsAndConditionsStart());
  const isAccepted = yield* edit(undefined, {
    thing: 'terms',
    ask: () => call(api.acceptTermsAndConditions, termsId),
    verify: () => call(readTerms, tncType),
    explain: appMessages.failedToAcceptTerms,
  });
  yield* put(
    isAccepted
      ? termsAndConditionsAction.acceptTermsAndConditionsSuccess()
      : termsAndConditionsAction.acceptTermsAndConditionsError(),
  );
  if (isAccepted) yield* put(termsAndConditionsAction.hideTermsAndConditionsBottomSheet());
}

export const termsWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeEvery('FETCH_TERMS_AND_CONDITIONS', fetchTermsAndConditions),
    takeLatest('ON_NEWS', readOwnTerms),
    takeLeading('UPDATE_TERMS_AND_CONDITIONS', acceptTermsAndConditions),
  ],
  workers: { fetchTermsAndConditions, acceptTermsAndConditions },
};
