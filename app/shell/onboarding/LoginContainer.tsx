import { useEffect, useState } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { watchLinks } from '@core/platform/attribution';
import { lazyView } from '@core/views/loading/lazyView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { redirectBottomSheetSelector } from '@/store/redirectBottomSheet/selectors';
import type { OnboardingParams } from './routes';
import { Login } from './Login';
import { readLink } from './readLink';
import { useLogin } from './useLogin';

const NotAvailableSheet = lazyView(() => import('./NotAvailableSheet'));

type Props = NativeStackScreenProps<OnboardingParams, 'Login'>;

/** Lies under all signed-out screens, so a link into the app is followed as long as nobody is signed in. */
export function LoginContainer({ navigation }: Props) {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      watchLinks((params) => {
        const action = readLink(params);
        if (action) dispatch(action);
      }),
    [dispatch],
  );

  const isNotAvailable = useAppSelector(redirectBottomSheetSelector.shouldShowRedirectBottomSheet);
  const [hasSheet, setHasSheet] = useState(isNotAvailable);
  if (isNotAvailable && !hasSheet) setHasSheet(true); // from then on it stays, to slide in and out

  return (
    <>
      <Login onLogin={useLogin()} onForgotPassword={() => navigation.navigate('ForgetPass')} />
      {hasSheet && <NotAvailableSheet isVisible={isNotAvailable} />}
    </>
  );
}
