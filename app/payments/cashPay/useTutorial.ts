import { useEffect, useState } from 'react';
import { keyValueStorage } from '@core/platform/keyValueStorage';
import { log } from '@core/services/logger';

const KEY = 'cashPayIntroShown';

/** Whether the tutorial is open. It opens by itself once on each phone, when cash can be paid. */
export function useTutorial(opensByItself = false) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!opensByItself) return;
    let isLeft = false;
    async function showOnce() {
      const hasBeenShown = await keyValueStorage.getItem(KEY);
      if (hasBeenShown || isLeft) return;
      setShown(true);
      await keyValueStorage.setItem(KEY, 'shown');
    }
    showOnce().catch((error: unknown) => log('the tutorial could not be remembered', error));
    return () => {
      isLeft = true;
    };
  }, [opensByItself]);

  return { isShown, show: () => setShown(true), hide: () => setShown(false) };
}
