import type { RootState } from '../state';

export const redirectBottomSheetSelector = {
  shouldShowRedirectBottomSheet: (state: RootState) => state.redirectBottomSheet,
};
