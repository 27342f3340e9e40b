import { useEffect, useState, type ReactNode } from 'react';

type Props = {
  /** In milliseconds. */
  delay?: number;
  /** The resident needs it already. */
  now?: boolean;
  children: () => ReactNode;
};

/**
 * Draws its content a moment after the screen around it, which then appears sooner: for what isn't seen at first, such
 * as `<Deferred>{() => <Dialogs />}</Deferred>`.
 */
export function Deferred({ delay = 700, now = false, children }: Props) {
  const [isTime, setTime] = useState(now);
  if (now && !isTime) setTime(true);
  useEffect(() => {
    const timer = setTimeout(() => setTime(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return isTime && children();
}
