import { useEffect, useState, type ReactNode } from 'react';

const DELAY = 700;

type Props = {
  /** The resident needs it already. */
  now?: boolean;
  children: () => ReactNode;
};

/**
 * Draws its content a moment after the screen around it, which then appears sooner: for what isn't seen at first, such
 * as `<Deferred>{() => <Dialogs />}</Deferred>`.
 */
export function Deferred({ now = false, children }: Props) {
  const [isTime, setTime] = useState(now);
  if (now && !isTime) setTime(true);
  useEffect(() => {
    const timer = setTimeout(() => setTime(true), DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isTime && children();
}
