import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * While `isActive`, this is done in place of leaving the screen: by Android's back button, or in a browser by "back" and
 * Escape. Without `onBack` nothing is done, but a browser's "back" can't be kept from leaving.
 */
export function useBack(isActive: boolean, onBack: (() => void) | undefined) {
  const goBack = useEffectEvent(() => onBack?.());
  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      goBack();
      return true;
    });
    return () => subscription.remove();
  }, [isActive]);
}
