import { useState, type ReactNode } from 'react';

type Props = { when: boolean; children: () => ReactNode };

/** Renders its children once they are first needed, and keeps them, so that a sheet can animate its exit. */
export function OnDemand({ when, children }: Props) {
  const [wasNeeded, setWasNeeded] = useState(when);
  if (when && !wasNeeded) setWasNeeded(true);
  return wasNeeded && children();
}
