import { createFetchActions, createUpdateActions, type ActionsOf } from '@core/store/actionCreator';
import type { Id, LatestTerms, TermsType } from '@core/api/types';

/** Without `tncType`: the resident terms. */
type OfType = { tncType?: TermsType };

const accepting = createUpdateActions<'TERMS_AND_CONDITIONS', unknown, { termsId: Id; tncType: TermsType }>(
  'TERMS_AND_CONDITIONS',
);

export const termsAndConditionsAction = {
  showTermsAndConditionsBottomSheet: () => ({ type: 'SHOW_BOTTOM_SHEET' }) as const,
  hideTermsAndConditionsBottomSheet: () => ({ type: 'HIDE_BOTTOM_SHEET' }) as const,

  ...createFetchActions<'TERMS_AND_CONDITIONS', LatestTerms & OfType, OfType>('TERMS_AND_CONDITIONS'),

  acceptTermsAndConditions: (termsId: Id, tncType: TermsType = 'resident') =>
    accepting.updateTermsAndConditions({ termsId, tncType }),
  acceptTermsAndConditionsStart: accepting.updateTermsAndConditionsStart,
  acceptTermsAndConditionsSuccess: accepting.updateTermsAndConditionsSuccess,
  acceptTermsAndConditionsError: accepting.updateTermsAndConditionsError,
};

export type TermsAndConditionsAction = ActionsOf<typeof termsAndConditionsAction>;
