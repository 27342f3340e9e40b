import { Suspense, useState, type ReactNode } from 'react';

type Props = { when: boolean; children: ReactNode };

/** Loads and draws a lazy view when it is first needed. It stays from then on, so that a sheet can slide away. */
export function OnDemand({ when, children }: Props) {
  const [wasNeeded, setWasNeeded] = useState(when);
  if (when && !wasNeeded) setWasNeeded(true);
  return wasNeeded && <Suspense fallback={null}>{children}</Suspense>;
}
