import { useState, type ReactNode } from 'react';

type Props = { when: boolean; children: () => ReactNode };

/** Draws its children from when they are first needed. They stay from then on, so that a sheet can slide away. */
export function OnDemand({ when, children }: Props) {
  const [wasNeeded, setWasNeeded] = useState(when);
  if (when && !wasNeeded) setWasNeeded(true);
  return wasNeeded && children();
}
