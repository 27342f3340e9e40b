import { Keyboard } from 'react-native';
import type { Id } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';

/** Sends what was typed, as it was typed: without a name, the password is a token of the single sign-on. */
export function useLogin() {
  const dispatch = useAppDispatch();
  return (username: string, password: string, userId?: Id) => {
    Keyboard.dismiss();
    dispatch(
      password
        ? authAction.loginEmail(username, password, userId)
        : messageAction.showFormMessage('Please enter a password!'),
    );
  };
}
