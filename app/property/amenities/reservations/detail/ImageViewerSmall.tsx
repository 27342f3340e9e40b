import { useRef, useState } from 'react';
import { Image, Pressable, ScrollView, Text, View } from 'react-native';
import { floatingPlace, RoundBackButton } from '@core/views/buttons/RoundBackButton';
import { IMAGE_SIZE } from '@core/views/pictures/ImageViewer';
import { PictureOverlay } from '@core/views/pictures/PictureOverlay';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { appStyles, createThemedStyles } from '@/theme';
import { Dots } from './Dots';

type Props = {
  /** The pictures' addresses. */
  images: readonly string[];
  caption?: string;
  renderPin: () => React.ReactNode;
};

/** A slider with a caption. A tap opens the full-screen viewer. */
export function ImageViewerSmall({ images, caption, renderPin }: Props) {
  const [selected, select] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const pager = useRef<ScrollView>(null);
  if (images.length === 0)
    return (
      <View style={styles.photo}>
        <EmptyBackgroundWithMessage message="This amenity has no photos" style={styles.noPhotos} />
        <Caption text={caption} />
      </View>
    );

  const scrollTo = (index: number, animated: boolean) =>
    pager.current?.scrollTo({ x: index * IMAGE_SIZE, animated });
  return (
    <View style={styles.viewer}>
      <View>
        <ScrollView
          ref={pager}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => select(Math.round(nativeEvent.contentOffset.x / IMAGE_SIZE))}
          style={styles.photo}
        >
          {images.map((address, index) => (
            <Pressable
              key={`${index} ${address}`}
              role="button"
              aria-label={`Open picture ${index + 1} of ${images.length}`}
              onPress={() => setOpen(true)}
            >
              <Image source={{ uri: address }} resizeMode="cover" style={styles.photo} />
            </Pressable>
          ))}
        </ScrollView>
        <Caption text={caption}>{renderPin()}</Caption>
      </View>
      {images.length > 1 && (
        <Dots count={images.length} selected={selected} onPress={(index) => scrollTo(index, true)} />
      )}
      {isOpen && (
        <PictureOverlay
          images={images}
          index={selected}
          onIndexChange={(index) => scrollTo(index, false)}
          close={() => setOpen(false)}
          renderBackButton={(close) => (
            <RoundBackButton
              backgroundColor={appStyles.theme.getPrimary()}
              tintColor={appStyles.theme.getOnPrimary()}
              style={floatingPlace}
              onPress={close}
            />
          )}
        />
      )}
    </View>
  );
}

const Caption = ({ text: name, children }: { text?: string; children?: React.ReactNode }) => (
  <View style={styles.bar}>
    <Text role="heading" numberOfLines={1} style={styles.caption}>
      {name}
    </Text>
    {children}
  </View>
);

const { color, space, text, theme } = appStyles;
const HEIGHT = IMAGE_SIZE / 2;
const styles = createThemedStyles({
  viewer: { backgroundColor: color.screenBg },
  photo: { width: IMAGE_SIZE, height: HEIGHT, backgroundColor: theme.line2 },
  noPhotos: { paddingVertical: 0, marginBottom: HEIGHT / 4 }, // keeps the message above the caption
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: HEIGHT / 4,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.m,
    paddingRight: space.s,
    backgroundColor: color.photoCaptionBg,
  },
  caption: { ...text.sectionTitle, flex: 1, color: 'white' },
});
