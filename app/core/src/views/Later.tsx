import { useEffect, useState, type ReactNode } from 'react';

const DELAY = 300;

/** Draws its children when the screen around them stands: nobody waits for them. */
export function Later({ children }: { children: ReactNode }) {
  const [isTime, setTime] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setTime(true), DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isTime && children;
}
