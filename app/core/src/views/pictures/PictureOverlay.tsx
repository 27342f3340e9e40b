import React from 'react';
import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { styles as core } from '@core/styles';
import { os } from '../../platform/os';
import { Overlay } from '../overlays/overlay';
import { Gallery } from '../phone/lazyGestures';

type Props = {
  /** The pictures' addresses. */
  images: readonly string[];
  /** The one shown first. */
  index: number;
  onIndexChange?: (index: number) => void;
  close: () => void;
  renderBackButton: (close: () => void) => React.ReactNode;
};

/** Pictures in full screen, which can be zoomed and swiped. */
export const PictureOverlay = ({ images, index, onIndexChange, close, renderBackButton }: Props) => (
  <Overlay onBack={close} label="Pictures">
    <StatusBar hidden={os === 'ios'} barStyle="light-content" />
    <View style={styles.viewer} testID="imageViewer">
      <Gallery
        data={[...images]}
        initialIndex={index}
        onIndexChange={onIndexChange}
        keyExtractor={(_, position) => String(position)}
        maxScale={5}
        renderItem={(address) => (
          <Image source={{ uri: String(address) }} resizeMode="contain" style={styles.picture} />
        )}
      />
      {renderBackButton(close)}
    </View>
  </Overlay>
);

const { fullHeight, fullWidth } = core.dimension;
const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: 'black' },
  picture: { width: fullWidth, height: fullHeight },
});
