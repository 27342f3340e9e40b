import type { LoginProvider, SignUpLink } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';
import { invitationInAddress } from './linkFields';

/** `isChecked`: the server has confirmed it. An invitation from the address bar may be old or made up. */
type Invitation = { linkData: SignUpLink; isChecked?: boolean };

export type OnboardingParams = {
  Login: undefined;
  SpoofLogin: undefined;
  SignUp: Invitation;
  SignUpForm: Invitation & { socialData?: object; provider?: LoginProvider };
  ForgetPass: undefined;
  AccountClosed: undefined;
};

export const onboardingLinks: StackLinks<OnboardingParams> = {
  initialRouteName: 'Login',
  screens: {
    Login: '',
    SpoofLogin: 'spoof',
    SignUp: { path: 'sign-up', ...invitationInAddress },
    SignUpForm: { path: 'sign-up/password', ...invitationInAddress },
    ForgetPass: 'forgot-password',
    AccountClosed: {},
  },
};
