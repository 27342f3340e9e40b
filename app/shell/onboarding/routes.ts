import type { LoginProvider, SignUpLink } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';
import { invitationInAddress } from './linkFields';

export type OnboardingParams = {
  Login: undefined;
  SpoofLogin: undefined;
  SignUp: { linkData: SignUpLink };
  SignUpForm: { linkData: SignUpLink; socialData?: object; provider?: LoginProvider };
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
