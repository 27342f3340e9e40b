import { useEffect } from 'react';
import { useAppStore } from '@/store/hooks';
import { loadOnce } from './state/loading';

/** The first who draws this has the payments loaded: the shell, some time after the start, or their own screens. */
export default function LoadPayments() {
  const { run } = useAppStore();
  useEffect(() => void run(loadOnce), [run]);
  return null;
}
