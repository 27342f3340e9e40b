import { Keyboard } from 'react-native';
import type { Id } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';

/** With an empty name the password is a single sign-on token. */
export function useLogin() {
  const dispatch = useAppDispatch();
  return (username: string, password: string, userId?: Id) => {
    Keyboard.dismiss();
    const name = username.trim(); // a phone's keyboard adds a space to a word that it has proposed
    dispatch(
      password
        ? authAction.loginEmail(name, password, userId)
        : messageAction.showFormMessage('Please enter a password!'),
    );
  };
}
