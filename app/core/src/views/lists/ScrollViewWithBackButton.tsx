import React from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { EndSpace } from './EndSpace';
import { floatingPlace, RoundBackButton } from '../buttons/RoundBackButton';

type Props = React.PropsWithChildren<{ backButtonColor?: string; backImgTint?: string }>;

export const ScrollViewWithBackButton = ({ children, backButtonColor, backImgTint }: Props) => (
  <View style={styles.fill}>
    <ScrollView style={styles.fill}>
      {children}
      <EndSpace />
    </ScrollView>
    <RoundBackButton
      style={floatingPlace}
      backgroundColor={backButtonColor}
      tintColor={backImgTint}
      onPress={() => navigation.goBack()}
    />
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
