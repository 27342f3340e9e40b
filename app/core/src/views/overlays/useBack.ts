import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/** In a browser, as on the phone, only what came last goes back: a sheet, and not the page below it. */
const active: (() => void)[] = [];

/** While `isActive`, Android's back button and the Escape key do this in place of leaving the screen. */
export function useBack(isActive: boolean, onBack: () => void) {
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (!isActive) return;
    if (Platform.OS !== 'web') {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        goBack();
        return true;
      });
      return () => subscription.remove();
    }
    const back = () => goBack();
    const onKey = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && active.at(-1) === back) back();
    };
    active.push(back);
    document.addEventListener('keydown', onKey);
    return () => {
      active.splice(active.indexOf(back), 1);
      document.removeEventListener('keydown', onKey);
    };
  }, [isActive]);
}
