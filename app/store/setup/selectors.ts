import { type FeatureName, getEnabledFeatures } from './features';
import type { RootState } from '../state';

const getSettings = (state: RootState) => state.setup.settings;
const isPaymentOnly = (state: RootState) => getSettings(state).experience === 'payment_only';
const isFullResident = (state: RootState) => getSettings(state).experience === 'full_resident';

export const setupSelector = {
  getSettings,
  /** Whether the settings were fetched, in this run of the app or an earlier one. */
  areSettingsKnown: (state: RootState) => Object.keys(getSettings(state)).length > 0,
  getIsSetupCompleted: (state: RootState) => state.setup.completed,
  isPaymentOnly,
  /** Payments are made in the app, not on the payment site. */
  isPayment2_0(state: RootState): boolean {
    const { payment, native_payment } = getSettings(state);
    if (!payment) return false;
    return isPaymentOnly(state) || (isFullResident(state) && native_payment === true);
  },
};

/** Watchers keep running when the next resident lacks the feature, so workers that start by themselves check this. */
export const hasFeature = (state: RootState, wanted: FeatureName): boolean =>
  getEnabledFeatures(getSettings(state)).includes(wanted);
