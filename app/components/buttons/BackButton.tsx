import React from 'react';
import { View } from 'react-native';
import { appStyles } from '@/theme';
import { HeaderBackButton } from '../screens/HeaderBackButton';

type Props = Omit<React.ComponentProps<typeof HeaderBackButton>, 'hasText'>;

const bar = {
  height: appStyles.getHeaderHeight(),
  paddingTop: appStyles.getStatusBarHeight(),
  alignItems: 'flex-start',
  justifyContent: 'center',
} as const;

/** The back button for screens without a navigation header, at the place where the header has it. */
export const BackButton = (props: Props) => (
  <View style={bar}>
    <HeaderBackButton {...props} hasText />
  </View>
);
