import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '../authorization/selectors';
import { carryOut } from '../carryOut';
import { type ActionOf, call, put, select, takeEvery, takeLeading, type WorkerGroup } from '../effects';
import { termsAndConditionsAction } from './actions';
import { termsAndConditionsSelector } from './selectors';

const log = createLoggerWithTag('TermsAndConditions');

/**
 * Only the app's own terms need the resident's consent. The start waits for them only while none are stored; later ones
 * appear in a sheet over the current screen.
 */
export function* fetchTermsAndConditions({ tncType = 'resident' }: ActionOf<'FETCH_TERMS_AND_CONDITIONS'>) {
  const isOwn = tncType === 'resident';
  try {
    const userId = yield* select(authSelector.getUserId);
    const isKnown = yield* select(termsAndConditionsSelector.isKnown);
    if (isOwn && !isKnown) yield* put(termsAndConditionsAction.fetchTermsAndConditionsStart());
    const terms = yield* call(api.getLatestTermsAndConditions, userId, tncType);
    yield* put(termsAndConditionsAction.fetchTermsAndConditionsSuccess({ ...terms, tncType }));
    if (!isOwn) return;
    const hasAccepted = yield* select(termsAndConditionsSelector.getHasAcceptedTerms);
    yield* put(
      hasAccepted
        ? termsAndConditionsAction.hideTermsAndConditionsBottomSheet()
        : termsAndConditionsAction.showTermsAndConditionsBottomSheet(),
    );
  } catch (error) {
    log('Fetch Terms And Conditions Error', error);
    yield* put(termsAndConditionsAction.fetchTermsAndConditionsError());
  }
}

function* acceptTermsAndConditions({ termsId }: ActionOf<'UPDATE_TERMS_AND_CONDITIONS'>) {
  const isAccepted = yield* carryOut(
    termsAndConditionsAction,
    'acceptTermsAndConditions',
    () => call(api.acceptTermsAndConditions, termsId),
    appMessages.failedToAcceptTerms,
  );
  if (isAccepted) yield* put(termsAndConditionsAction.hideTermsAndConditionsBottomSheet());
}

export const termsWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeEvery('FETCH_TERMS_AND_CONDITIONS', fetchTermsAndConditions),
    takeLeading('UPDATE_TERMS_AND_CONDITIONS', acceptTermsAndConditions),
  ],
  workers: { fetchTermsAndConditions, acceptTermsAndConditions },
};
