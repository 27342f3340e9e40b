import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { start } from '../state/start';

/** Loads the payments once. The app's shell renders it some time after the start, the payments home immediately. */
export default function LoadPayments() {
  const { run } = useAppStore();
  // This view stays mounted when the resident switches to a linked account, whose data have to be loaded then.
  const hasStarted = useAppSelector(({ payments }) => payments.hasStarted);
  useEffect(() => {
    if (!hasStarted) void run(start);
  }, [hasStarted, run]);
  return null;
}
