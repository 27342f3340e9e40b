import React from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { appStyles } from '@/theme';

/** Between two rows. */
export const Line = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[line, style]} />;

const line = { height: appStyles.size.thinLine, backgroundColor: appStyles.color.line4 };
