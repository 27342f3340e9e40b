import React from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Space for the phone's home indicator at the end of a scrolling screen. */
export const EndSpace = () => <View style={{ height: useSafeAreaInsets().bottom }} />;
