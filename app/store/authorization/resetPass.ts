import { Keyboard } from 'react-native';
import { api } from '@core/api';
import { messages } from '@core/utils/messages';
import { navigation } from '@core/services/navigation';
import type { AuthActionOf } from './actions';
import { call, put } from '../effects';
import { underCancelableOverlay } from '../loading/workers';
import { answer } from '../message/answer';
import { modalAction } from '../modal/actions';

export function* resetPass({ email }: AuthActionOf<'resetPass'>) {
  try {
    const isSent = yield* underCancelableOverlay(function* () {
      yield* call(api.resetPassViaEmail, email);
      return true;
    });
    if (!isSent) return;
    yield* call(Keyboard.dismiss);
    yield* put(modalAction.showModal({ main: 'Successful!', sub: 'Please check your email' }));
    yield* call(navigation.goBack);
  } catch (error) {
    yield* answer(messages.failedToResetPass(error));
  }
}
