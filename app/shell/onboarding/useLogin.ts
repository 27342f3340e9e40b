import { Keyboard } from 'react-native';
import type { Id } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';

/** Sends the input unchanged. With an empty name the password is a single sign-on token. */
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
