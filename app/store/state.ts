import type { StatusSlices } from '@core/store/status';
import type { AppState } from './appstate/reducer';
import type { AuthorizationState } from './authorization/reducer';
import type { ChatState } from '@/social/chat/state/reducer';
import type { CommunityState } from '@/social/community/state/reducer';
import type { LinkedAccountsState } from './linkedAccounts/reducer';
import type { LoadingState } from './loading/reducer';
import type { MarketState } from '@/social/market/state/reducer';
import type { ModalState } from './modal/reducer';
import type { NetworkState } from './network/reducer';
import type { PaymentReminderState } from './paymentReminder/reducer';
import type { PaymentsState } from '@/payments/state/reducer';
import type { ProfileState } from './profile/reducer';
import type { PropertyState } from '@/property/state/reducer';
import type { PropertyInfoState } from './propertyInfo/reducer';
import type { RedirectBottomSheetState } from './redirectBottomSheet/reducer';
import type { ResidentState } from './resident/reducer';
import type { SetupState } from './setup/reducer';
import type { SmartState } from '@/smart/state/reducer';
import type { TermsAndConditionsState } from './termsAndConditions/reducer';
import type { UnitState } from './unit/reducer';
import type { UserProfilesState } from './userProfiles/reducer';
import type { UsersState } from './users/reducer';

/** Everything the app knows. A selector takes the whole of it: `(state: RootState) => …`. */
export interface RootState extends StatusSlices {
  resident: ResidentState;
  appstate: AppState;
  network: NetworkState;
  modal: ModalState;
  loading: LoadingState;
  redirectBottomSheet: RedirectBottomSheetState;
  termsAndConditions: TermsAndConditionsState;
  paymentReminder: PaymentReminderState;
  payments: PaymentsState;
  linkedAccounts: LinkedAccountsState;
  propertyInfo: PropertyInfoState;
  userProfiles: UserProfilesState;
  authorization: AuthorizationState;
  property: PropertyState;
  users: UsersState;
  unit: UnitState;
  market: MarketState;
  community: CommunityState;
  profile: ProfileState;
  setup: SetupState;
  chat: ChatState;
  smart: SmartState;
}
