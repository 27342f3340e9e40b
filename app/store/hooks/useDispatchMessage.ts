import { useCallback } from 'react';
import type { Dispatch } from 'redux';
import { messageAction } from '../message/actions';

type Options = NonNullable<Parameters<typeof messageAction.showMessage>[1]>;

export function useDispatchMessage(dispatch: Dispatch) {
  return useCallback(
    (message: string, options: Options) => void dispatch(messageAction.showMessage(message, options)),
    [dispatch],
  );
}
