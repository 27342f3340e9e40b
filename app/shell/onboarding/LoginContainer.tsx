import { useState } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { lazyView } from '@core/views/loading/lazyView';
import { useAppSelector } from '@/store/hooks';
import { redirectBottomSheetSelector } from '@/store/redirectBottomSheet/selectors';
import type { OnboardingParams } from './routes';
import { Login } from './Login';
import { useLogin } from './useLogin';

const NotAvailableSheet = lazyView(() => import('./NotAvailableSheet'));

type Props = NativeStackScreenProps<OnboardingParams, 'Login'>;

export function LoginContainer({ navigation }: Props) {
  const isNotAvailable = useAppSelector(redirectBottomSheetSelector.shouldShowRedirectBottomSheet);
  const [hasSheet, setHasSheet] = useState(isNotAvailable);
  if (isNotAvailable && !hasSheet) setHasSheet(true); // it stays rendered, so that it can slide out

  return (
    <>
      <Login onLogin={useLogin()} onForgotPassword={() => navigation.navigate('ForgetPass')} />
      {hasSheet && <NotAvailableSheet isVisible={isNotAvailable} />}
    </>
  );
}
