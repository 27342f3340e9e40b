import { useEffect } from 'react';

export function useOnMount(callback?: () => void): void {
  useEffect(() => {
    callback?.();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, after the first drawing
  }, []);
}
