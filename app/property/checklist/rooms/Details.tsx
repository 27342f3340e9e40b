import { Text, View } from 'react-native';
import type { ChecklistAttribute } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';
import { id } from '@core/utils/id';
import { AutogrowTextInput } from '@/components/fields/AutogrowTextInput';
import { appStyles, createThemedStyles } from '@/theme';
import { PhotoStrip } from '../../parts/PhotoStrip';
import type { ItemEdit } from '../state/rooms/editItem';
import {
  getShownPhotos,
  hasComment,
  LONGEST_COMMENT,
  MOST_PHOTOS,
  SHORTEST_COMMENT,
} from '../state/rooms/items';

type Props = { item: ChecklistAttribute; onEdit: (edit: ItemEdit) => void };

/** The unique file name identifies the photo until the service has given it an id. */
const toPhoto = ({ uri, type, name, base64 }: PickedFile) => ({
  uri,
  mime: type,
  base64,
  fileName: `${id.generateId()}-${name}`,
});

/** Comment and photos of an item that needs attention. */
export function Details({ item, onEdit }: Props) {
  const comments = item.comments ?? '';
  const photos = getShownPhotos(item);
  const errorColor = appStyles.theme.getErrorText();

  function changeComment(text: string) {
    const comment = text.trimStart();
    if (comment.length <= LONGEST_COMMENT) onEdit({ comments: comment });
  }

  return (
    <View style={styles.box}>
      <View>
        <AutogrowTextInput
          multiline
          label="Comments*"
          value={comments}
          onChangeText={changeComment}
          {...(!hasComment(item) && { borderColor: errorColor, outlineColor: errorColor })}
          style={styles.comment}
        />
        <View style={styles.counts}>
          <Text style={[styles.count, styles.missing]}>
            {!hasComment(item) && `Min Characters : ${SHORTEST_COMMENT}`}
          </Text>
          <Text style={styles.count}>{`Characters : ${comments.length}/${LONGEST_COMMENT}`}</Text>
        </View>
      </View>
      <PhotoStrip
        photos={photos.map(({ imageUrl, uri = '' }) => imageUrl ?? uri)}
        most={MOST_PHOTOS}
        places={MOST_PHOTOS}
        side={PHOTO_SIDE}
        icon="camera-outline"
        options={withContent}
        isRequired
        onAdd={(photo) => onEdit({ addedPhoto: toPhoto(photo) })}
        onRemove={(index) => photos[index] && onEdit({ removedPhoto: photos[index] })}
      />
    </View>
  );
}

const withContent = { base64: true };
const { dimension, space, text, theme } = appStyles;
const PHOTO_SIDE = Math.max(64, 0.09 * dimension.fullHeight);
const styles = createThemedStyles({
  box: { gap: space.m, paddingTop: space.m },
  comment: { width: '100%' },
  counts: { flexDirection: 'row', justifyContent: 'space-between', marginTop: space.xs },
  count: text.small,
  missing: { color: theme.errorText },
});
