import { ScrollView, Text, View } from 'react-native';
import { useImagePickerWithActionSheet } from '@core/hooks/useImagePicker';
import type { PhotoOptions } from '@core/platform/photoPicker';
import type { PickedFile } from '@core/platform/pickedFile';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { Photo } from './Photo';

type Props = {
  photos: readonly string[];
  /** The maximum number of photos. */
  most: number;
  /** The minimum number of squares. Empty ones are drawn as placeholders. */
  places: number;
  side: number;
  icon: IconName;
  onAdd: (photo: PickedFile) => void;
  onRemove: (index: number) => void;
  options?: PhotoOptions;
  disabled?: boolean;
  isRequired?: boolean;
  testID?: string;
};

const LARGEST = 10_000_000;

export function PhotoStrip({ photos, most, places, side, icon, onAdd, onRemove, ...props }: Props) {
  const { options, disabled, isRequired, testID } = props;
  const dispatch = useAppDispatch();
  const { pickImage } = useImagePickerWithActionSheet(options);
  const size = { width: side, height: side };

  function add(photo: PickedFile) {
    if ((photo.size ?? 0) <= LARGEST) return onAdd(photo);
    dispatch(messageAction.showMessage(appMessages.uploadedImageTooLarge, { isAnswer: true }));
  }

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {photos.length < most && (
        <Touchable
          testID={testID}
          accessibilityLabel="Add Photo"
          disabled={disabled}
          onPress={() => pickImage(add)}
          style={[styles.slot, size, styles.add, isRequired && photos.length === 0 && styles.missing]}
        >
          {isRequired && <Text style={styles.asterisk}>*</Text>}
          <Icon name={icon} size={Math.min(32, 0.45 * side)} color={appStyles.theme.getPrimaryText()} />
        </Touchable>
      )}
      {photos.map((uri, index) => (
        <View key={uri} style={[styles.slot, size]}>
          <Photo uri={uri} label={`Photo ${index + 1}`} style={styles.photo} />
          <Touchable
            accessibilityLabel={`Remove photo ${index + 1}`}
            disabled={disabled}
            hitSlop={intoThePhoto}
            onPress={() => onRemove(index)}
            style={styles.delete}
          >
            <Icon name="close" size={18} color="white" />
          </Touchable>
        </View>
      ))}
      {Array.from({ length: Math.max(0, places - 1 - photos.length) }, (_, place) => (
        <View key={place} style={[styles.slot, size, styles.empty]} />
      ))}
      <TapGuard key={photos.length} />
    </ScrollView>
  );
}

const { color, radius, space, text, theme, touchTarget } = appStyles;
const DELETE_SIDE = 28;
const inner = touchTarget - DELETE_SIDE - space.xs;
/** Extends the button's touch area into its photo only, because touches outside of the photo have no effect. */
const intoThePhoto = { top: space.xs, right: space.xs, bottom: inner, left: inner };
const styles = createThemedStyles({
  strip: { gap: space.s, paddingRight: space.xl }, // narrow enough that a part of the fourth photo is visible
  slot: { borderRadius: radius.m, overflow: 'hidden' },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.accentLight15 },
  missing: { borderWidth: 1, borderColor: theme.errorText },
  asterisk: { ...text.label, position: 'absolute', top: space.xs, right: space.s },
  photo: { width: '100%', height: '100%' },
  delete: {
    position: 'absolute',
    top: space.xs,
    right: space.xs,
    width: DELETE_SIDE,
    height: DELETE_SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: color.photoDeleteBtnBg,
  },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: theme.line1 },
});
