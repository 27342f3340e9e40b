import { Image, ScrollView, Text, View } from 'react-native';
import { useImagePickerWithActionSheet } from '@core/hooks/useImagePicker';
import type { PickedFile } from '@core/platform/pickedFile';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { testIds } from '@/vocabulary/testIds';
import { questionStyles } from './questionStyles';

type Photos = readonly PickedFile[];
type Props = {
  photos: Photos;
  /** Given how the present photos change: they may be others when a pick comes back. */
  setPhotos: (edit: (photos: Photos) => Photos) => void;
  multiImage?: boolean;
  disabled?: boolean;
};

const LARGEST = 10_000_000;
const PLACES = 3;

export function ImagePickerBox({ photos, setPhotos, multiImage = false, disabled }: Props) {
  const dispatch = useAppDispatch();
  const { pickImage } = useImagePickerWithActionSheet();

  function addImage(photo: PickedFile) {
    if ((photo.size ?? 0) > LARGEST) dispatch(messageAction.showMessage(appMessages.uploadedImageTooLarge));
    else setPhotos((present) => [...present, photo]);
  }

  return (
    <View style={styles.box}>
      <Text style={questionStyles.title}>Add Photo (Optional)</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {photos.length < (multiImage ? 4 : 1) && (
          <Touchable
            testID={testIds.workOrder.PHOTO}
            accessibilityLabel="Add Photo"
            disabled={disabled}
            onPress={() => pickImage(addImage)}
            style={[styles.slot, styles.add]}
          >
            <Icon name="add" size={32} color={appStyles.theme.getPrimary()} />
          </Touchable>
        )}
        {photos.map((photo, index) => (
          <View key={photo.uri} style={styles.slot}>
            <Image
              source={{ uri: photo.uri }}
              accessibilityLabel={`Photo ${index + 1}`}
              style={styles.photo}
            />
            <Touchable
              accessibilityLabel={`Remove photo ${index + 1}`}
              disabled={disabled}
              hitSlop={appStyles.size.hitSlop}
              onPress={() => setPhotos((present) => present.filter((one) => one !== photo))}
              style={styles.delete}
            >
              <Icon name="close" size={18} color="white" />
            </Touchable>
          </View>
        ))}
        {Array.from({ length: Math.max(0, PLACES - photos.length) }, (_, place) => (
          <View key={place} style={[styles.slot, styles.empty]} />
        ))}
      </ScrollView>
    </View>
  );
}

const { color, dimension, radius, space, theme } = appStyles;
const SIDE = 0.12 * dimension.fullHeight;
const styles = createThemedStyles({
  box: { alignSelf: 'stretch', gap: space.m, marginLeft: 0.1 * dimension.fullWidth },
  strip: { gap: space.m, paddingRight: 0.1 * dimension.fullWidth },
  slot: { width: SIDE, height: SIDE, borderRadius: radius.m, overflow: 'hidden' },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.accentLight15 },
  photo: { width: '100%', height: '100%' },
  delete: {
    position: 'absolute',
    top: space.xs,
    right: space.xs,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: color.photoDeleteBtnBg,
  },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: theme.line1 },
});
