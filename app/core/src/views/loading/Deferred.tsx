import { useEffect, useState, type ReactNode } from 'react';

type Props = {
  /** In milliseconds. */
  delay?: number;
  /** Renders the content without the delay. */
  now?: boolean;
  children: () => ReactNode;
};

/**
 * Renders its content a moment after the screen around it, so that the screen appears sooner. For content that isn't
 * visible at first, such as `<Deferred>{() => <Dialogs />}</Deferred>`.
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
