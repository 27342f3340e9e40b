import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { getFlag } from '@core/services/flags';
import { log } from '@core/services/logger';
import { authSelector } from '../authorization/selectors';

/** The flag's value for the signed-in resident; `fallback` until the flag service has answered. */
export function useFeatureFlag(flag: string, fallback: string): string {
  const user = useSelector(authSelector.getLDUserInfo);
  const [value, setValue] = useState(fallback);

  // Runs after every render: the answer is cached by then, and a failed request is repeated.
  useEffect(() => {
    let isCurrent = true;
    getFlag(user, flag, fallback).then(
      (answer) => isCurrent && setValue(answer),
      (error: unknown) => log('flag not read', flag, error),
    );
    return () => {
      isCurrent = false;
    };
  });

  return value;
}
