import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { loadOnce } from '../state/reading';

/** The first who draws this has the payments loaded: the shell, some time after the start, or their own screens. */
export default function LoadPayments() {
  const { run } = useAppStore();
  // Switching to a linked account takes this view along, but not what was loaded.
  const hasStarted = useAppSelector(({ payments }) => payments.hasStarted);
  useEffect(() => {
    if (!hasStarted) void run(loadOnce);
  }, [hasStarted, run]);
  return null;
}
