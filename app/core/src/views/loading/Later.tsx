import { useEffect, useState, type ReactNode } from 'react';

const DELAY = 700;

type Props = {
  /** Somebody waits for it after all. */
  now?: boolean;
  children: () => ReactNode;
};

/**
 * Draws what nobody waits for when the screen around it stands: `<Later>{() => <Dialogs />}</Later>`. Only then is its
 * code run.
 */
export function Later({ now = false, children }: Props) {
  const [isTime, setTime] = useState(now);
  if (now && !isTime) setTime(true);
  useEffect(() => {
    const timer = setTimeout(() => setTime(true), DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isTime && children();
}
