import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/state';

/**
 * Reads the code that a screen edits once, when it opens: what others do to it must not change what is being typed. The
 * screen closes when there is nothing to edit, as after a reload in the browser.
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
