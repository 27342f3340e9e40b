import { createFetchActions, createUpdateActions, type ActionsOf } from '@core/store/actionCreator';
import type { Id, LatestTerms, TermsType } from '@core/api/types';

/** Without `tncType`: the resident terms. */
type OfType = { tncType?: TermsType };

const terms = createFetchActions<'TERMS_AND_CONDITIONS', LatestTerms & OfType, OfType>(
  'TERMS_AND_CONDITIONS',
);
const accepting = createUpdateActions<'TERMS_AND_CONDITIONS', undefined, { termsId: Id }>(
  'TERMS_AND_CONDITIONS',
);

export const termsAndConditionsAction = {
  showTermsAndConditionsBottomSheet: () => ({ type: 'SHOW_BOTTOM_SHEET' }) as const,
  hideTermsAndConditionsBottomSheet: () => ({ type: 'HIDE_BOTTOM_SHEET' }) as const,

  fetchTermsAndConditions: terms.actions.fetch,
  fetchTermsAndConditionsStart: terms.actions.start,
  fetchTermsAndConditionsSuccess: terms.actions.success,
  fetchTermsAndConditionsError: terms.actions.error,

  acceptTermsAndConditions: (termsId: Id) => accepting.actions.update({ termsId }),
  acceptTermsAndConditionsStart: accepting.actions.start,
  acceptTermsAndConditionsSuccess: accepting.actions.success,
  acceptTermsAndConditionsError: accepting.actions.error,
};

export type TermsAndConditionsAction = ActionsOf<typeof termsAndConditionsAction>;
