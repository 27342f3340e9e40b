import { useEffect, useState, type ReactNode } from 'react';

const DELAY = 700;

/**
 * Draws what nobody waits for when the screen around it stands: `<Later>{() => <Survey />}</Later>`. Only then is its
 * code run.
 */
export function Later({ children }: { children: () => ReactNode }) {
  const [isTime, setTime] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setTime(true), DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isTime && children();
}
