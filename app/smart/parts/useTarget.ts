import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/state';

/**
 * What a screen changes, as it was when it was opened: reports that come meanwhile don't move it under the thumb.
 * When it isn't there, as after a reload in the browser, the screen closes.
 */
export function useTarget<Target>(read: (state: RootState) => Target | undefined): Target | undefined {
  const store = useAppStore();
  const navigation = useNavigation();
  const [target] = useState(() => read(store.getState()));
  const isMissing = target === undefined;
  useEffect(() => {
    if (isMissing) navigation.goBack();
  }, [isMissing, navigation]);
  return target;
}
