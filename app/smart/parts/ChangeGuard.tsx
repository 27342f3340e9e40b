import { useState } from 'react';
import { TapGuard } from '@core/views/overlays/TapGuard';

/** Ignores presses right after a device's state has changed: they were meant for the state before. */
export function ChangeGuard({ state }: { state: string }) {
  const [last, setLast] = useState({ state, changes: 0 });
  if (last.state !== state) setLast({ state, changes: last.changes + 1 });
  return last.changes > 0 && <TapGuard key={last.changes} />;
}
