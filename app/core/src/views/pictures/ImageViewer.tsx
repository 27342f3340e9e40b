import React, { useState } from 'react';
import { FlatList, Image, Pressable, StyleSheet, View } from 'react-native';
import { styles as core } from '@core/styles';
import { Icon } from './Icon';
import { PictureOverlay } from './PictureOverlay';
import { Touchable } from '../buttons/Touchable';

export type ImageViewerProps = {
  /** The pictures' addresses. */
  images: readonly string[];
  renderNoImagesMessage?: () => React.ReactNode;
  /** Replaces a picture that can't be loaded. */
  renderBrokenImageMessage?: () => React.ReactNode;
  /** Rendered over the full-screen viewer. `close` hides the viewer. */
  renderBackButton: (close: () => void) => React.ReactNode;
  onPressImageDelete?: (address: string) => void;
  isInEditMode?: boolean;
};

const { fullHeight, fullWidth } = core.dimension;
export const IMAGE_SIZE = fullWidth;

/** A square picture above a strip of all pictures. A tap opens it in full screen, where it can be zoomed. */
export function ImageViewer({
  images,
  renderNoImagesMessage,
  renderBrokenImageMessage,
  renderBackButton,
  ...editing
}: ImageViewerProps) {
  const [chosen, choose] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const [broken, setBroken] = useState<readonly string[]>([]);
  const selected = Math.min(chosen, images.length - 1); // one may have been deleted
  const image = images[selected];
  if (!image) return <View style={[styles.square, styles.empty]}>{renderNoImagesMessage?.()}</View>;

  const close = () => setOpen(false);
  return (
    <View style={styles.square}>
      <Pressable
        role="button"
        aria-label="Open the picture"
        style={styles.fill}
        onPress={() => setOpen(true)}
      >
        {broken.includes(image) ? (
          <View style={[styles.fill, styles.empty]}>{renderBrokenImageMessage?.()}</View>
        ) : (
          <Image
            source={{ uri: image }}
            style={styles.fill}
            resizeMode="cover"
            onError={() => setBroken([...broken, image])}
          />
        )}
      </Pressable>
      <FlatList
        horizontal
        data={images}
        style={styles.strip}
        keyExtractor={(address, index) => `${index} ${address}`}
        showsHorizontalScrollIndicator={false}
        renderItem={({ item, index }) => (
          <Thumbnail
            {...editing}
            address={item}
            label={`Picture ${index + 1} of ${images.length}`}
            isSelected={index === selected}
            onPress={() => choose(index)}
          />
        )}
      />
      {isOpen && (
        <PictureOverlay images={images} index={selected} close={close} renderBackButton={renderBackButton} />
      )}
    </View>
  );
}

type ThumbnailProps = Pick<ImageViewerProps, 'isInEditMode' | 'onPressImageDelete'> & {
  address: string;
  label: string;
  isSelected: boolean;
  onPress: () => void;
};

const Thumbnail = ({ address, label, isSelected, onPress, ...editing }: ThumbnailProps) => (
  <View>
    <Touchable
      accessibilityLabel={label}
      aria-selected={isSelected}
      highlight={core.color.touchableBg}
      onPress={onPress}
      style={styles.thumbnail}
    >
      <Image source={{ uri: address }} style={[styles.fill, !isSelected && styles.other]} />
    </Touchable>
    {editing.isInEditMode && (
      <Touchable
        accessibilityLabel={`Delete ${label.toLowerCase()}`}
        hitSlop={core.size.hitSlop}
        onPress={() => editing.onPressImageDelete?.(address)}
        style={styles.delete}
      >
        <Icon name="close" size={0.025 * fullHeight} color="white" />
      </Touchable>
    )}
  </View>
);

const THUMBNAIL = 0.2 * fullWidth;
const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  square: { width: IMAGE_SIZE, height: IMAGE_SIZE },
  empty: { alignItems: 'center', justifyContent: 'center' },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: THUMBNAIL,
    backgroundColor: core.color.thumbnailBg,
  },
  thumbnail: { width: THUMBNAIL, height: THUMBNAIL, padding: 4 },
  other: { opacity: 0.6 },
  delete: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: 2,
    borderRadius: core.radius.round,
    backgroundColor: core.color.photoDeleteBtnBg,
  },
});
