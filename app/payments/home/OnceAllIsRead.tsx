import { type ReactNode, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { shownAtHome, sources } from '../state/reading';
import { getPayments } from '../state/selectors';

/**
 * What lies below the balance appears when the server has answered all questions about it, well or not. Else it would
 * slide away under a thumb with each answer. Once there, it stays.
 */
export function OnceAllIsRead({ children }: { children: ReactNode }) {
  const isAnswered = useAppSelector((state) => {
    const payments = getPayments(state);
    return shownAtHome.every((kind) => payments.failed[kind] || sources[kind].get(payments) !== undefined);
  });
  const [isShown, setShown] = useState(isAnswered);
  if (isAnswered && !isShown) setShown(true);
  return isShown && children;
}
