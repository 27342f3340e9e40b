import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import { sameId } from '@core/utils/sameId';

/** Photos are edited one by one, since the list may have changed by the time a pick or an upload ends. */
export type ItemEdit =
  | { status: number }
  | { comments: string }
  | { addedPhoto: ChecklistPhoto }
  | { removedPhoto: ChecklistPhoto }
  | { sentPhoto: ChecklistPhoto };

/** New photos have only a file name; the service adds an id. */
export const isSamePhoto = (photo: ChecklistPhoto) => (other: ChecklistPhoto) =>
  photo.id !== undefined && other.id !== undefined
    ? sameId(photo.id, other.id)
    : !!photo.fileName && photo.fileName === other.fileName;

export function editItem(item: ChecklistAttribute, edit: ItemEdit): ChecklistAttribute {
  const images = item.images ?? [];
  const mark = (photo: ChecklistPhoto, change: Partial<ChecklistPhoto>) => {
    const isMeant = isSamePhoto(photo);
    return { ...item, images: images.map((one) => (isMeant(one) ? { ...one, ...change } : one)) };
  };
  if ('addedPhoto' in edit) return { ...item, images: [...images, edit.addedPhoto] };
  if ('removedPhoto' in edit) return mark(edit.removedPhoto, { isDeleted: true, base64: undefined });
  if ('sentPhoto' in edit) return mark(edit.sentPhoto, { isSent: true, base64: undefined });
  return { ...item, ...edit };
}
