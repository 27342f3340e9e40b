import type { TermsType } from '@core/api/types';
import { applySelectorParams } from '@core/store/selectorHelper';
import { createIsFetchingSelector, createIsUpdatingSelector } from '@core/store/status';
import type { RootState } from '../state';

const getTerms = (state: RootState, type: TermsType = 'resident') => state.termsAndConditions.data[type];
/** The address of the text. */
const getLink = (state: RootState, type?: TermsType) => getTerms(state, type)?.latest_terms?.body ?? '';
const getTermsId = (state: RootState, type?: TermsType) => getTerms(state, type)?.latest_terms?.id ?? -1;

export const termsAndConditionsSelector = {
  isKnown: (state: RootState) => !!getTerms(state),
  /** Nothing to accept counts as accepted. */
  getHasAcceptedTerms: (state: RootState, type?: TermsType) =>
    getTerms(state, type)?.has_signed_latest_terms ?? true,
  getLink,
  getTermsId,
  getLCLink: applySelectorParams(getLink, 'level_credit'),
  getLCTermsId: applySelectorParams(getTermsId, 'level_credit'),
  getIsVisible: (state: RootState) => state.termsAndConditions.bottomSheet.isVisible,
  isFetchingTermsAndConditions: createIsFetchingSelector('TERMS_AND_CONDITIONS'),
  isAcceptingTerms: createIsUpdatingSelector('TERMS_AND_CONDITIONS'),
};
