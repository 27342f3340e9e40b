import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * While `isActive`, Android's back button calls `onBack` instead of leaving the screen. In a browser "back" and Escape
 * do. Without `onBack` nothing happens, but a browser's "back" can't be stopped from leaving.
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
