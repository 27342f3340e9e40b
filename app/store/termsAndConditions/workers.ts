import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { authSelector } from '../authorization/selectors';
import { type ActionOf, call, put, select, takeEvery, type WorkerGroup } from '../effects';
import { messageAction } from '../message/actions';
import { termsAndConditionsAction } from './actions';
import { termsAndConditionsSelector } from './selectors';
import { appMessages } from '@/vocabulary/appMessages';

const log = createLoggerWithTag('TermsAndConditions');

/** Only the app's own terms keep the resident waiting, and ask for his consent. */
function* fetchTermsAndConditions({ tncType = 'resident' }: ActionOf<'FETCH_TERMS_AND_CONDITIONS'>) {
  const isOwn = tncType === 'resident';
  try {
    const token = yield* select(authSelector.getToken);
    const userId = yield* select(authSelector.getUserId);
    if (isOwn) yield* put(termsAndConditionsAction.fetchTermsAndConditionsStart());
    const terms = yield* call(api.getLatestTermsAndConditions, token, userId, tncType);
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
  try {
    const token = yield* select(authSelector.getToken);
    yield* put(termsAndConditionsAction.acceptTermsAndConditionsStart());
    yield* call(api.acceptTermsAndConditions, token, termsId);
    yield* put(termsAndConditionsAction.acceptTermsAndConditionsSuccess());
    yield* put(termsAndConditionsAction.hideTermsAndConditionsBottomSheet());
  } catch (error) {
    log('Accept Terms And Conditions Error', error);
    yield* put(termsAndConditionsAction.acceptTermsAndConditionsError());
    yield* put(messageAction.showMessage(appMessages.failedToAcceptTerms(error)));
  }
}

export const termsWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeEvery('FETCH_TERMS_AND_CONDITIONS', fetchTermsAndConditions),
    takeEvery('UPDATE_TERMS_AND_CONDITIONS', acceptTermsAndConditions),
  ],
  workers: { fetchTermsAndConditions, acceptTermsAndConditions },
};
