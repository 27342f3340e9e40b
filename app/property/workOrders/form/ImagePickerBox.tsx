import { Text, View } from 'react-native';
import type { PickedFile } from '@core/platform/pickedFile';
import { appStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import { PhotoStrip } from '../../parts/PhotoStrip';
import { questionStyles } from './questionStyles';

type Photos = readonly PickedFile[];
type Props = {
  photos: Photos;
  /** Takes an updater: the photos may have changed while the picker was open. */
  setPhotos: (edit: (photos: Photos) => Photos) => void;
  multiImage?: boolean;
  disabled?: boolean;
};

const PLACES = 4;

export const ImagePickerBox = ({ photos, setPhotos, multiImage = false, disabled }: Props) => (
  <View style={styles.box}>
    <Text style={questionStyles.title}>Add Photo (Optional)</Text>
    <PhotoStrip
      photos={photos.map(({ uri }) => uri)}
      most={multiImage ? PLACES : 1}
      places={PLACES}
      side={0.12 * dimension.fullHeight}
      icon="add"
      disabled={disabled}
      onAdd={(photo) => setPhotos((present) => [...present, photo])}
      onRemove={(index) => setPhotos((present) => present.filter((one) => one !== photos[index]))}
      testID={testIds.workOrder.PHOTO}
    />
  </View>
);

const { dimension, space } = appStyles;
const styles = {
  box: { alignSelf: 'stretch', gap: space.m, marginLeft: 0.1 * dimension.fullWidth },
} as const;
