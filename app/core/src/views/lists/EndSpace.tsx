import React from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Ends what scrolls down to the screen's lower edge: the phone's own buttons lie over it there. */
export const EndSpace = () => <View style={{ height: useSafeAreaInsets().bottom }} />;
