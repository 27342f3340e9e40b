import type { LatestTerms, TermsType } from '@core/api/types';
import type { TermsAndConditionsAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    termsAndConditions: TermsAndConditionsState;
  }
  interface SliceActions {
    termsAndConditions: TermsAndConditionsAction;
  }
}

export type TermsAndConditionsState = {
  bottomSheet: { isVisible: boolean };
  data: Partial<Record<TermsType, LatestTerms>>;
};

const initialState: TermsAndConditionsState = { bottomSheet: { isVisible: false }, data: {} };

export function termsAndConditionsReducer(
  state = initialState,
  action: TermsAndConditionsAction,
): TermsAndConditionsState {
  switch (action.type) {
    case 'SHOW_BOTTOM_SHEET':
      return { ...state, bottomSheet: { isVisible: true } };
    case 'HIDE_BOTTOM_SHEET':
      return { ...state, bottomSheet: { isVisible: false } };
    case 'FETCH_TERMS_AND_CONDITIONS_SUCCESS': {
      const { tncType = 'resident', ...terms } = action.payload;
      return { ...state, data: { ...state.data, [tncType]: terms } };
    }
    default:
      return state;
  }
}
