import { memo, useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import type { ChecklistAttribute } from '@core/api/types';
import { useAppDispatch } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { inspectionAction } from '../state/rooms/actions';
import { Details } from './Details';
import type { ItemEdit } from '../state/rooms/editItem';
import { isComplete, needsAttention } from '../state/rooms/items';
import { StatusButtons } from './StatusButtons';
import { UnfinishedMark } from './UnfinishedMark';

type Props = {
  roomName: string;
  item: ChecklistAttribute;
  /** Whether an unfinished item gets a red dot. */
  isMarked: boolean;
  /** Called when a rating opened the fields for comment and photos. */
  onOpened: (view: View) => void;
};

/** One item of a room. Memoized, since a room has many items and each letter of a comment changes only one. */
export const RatingAttributes = memo(function RatingAttributes(props: Props) {
  const { roomName, item, isMarked, onOpened } = props;
  const dispatch = useAppDispatch();
  const edit = (change: ItemEdit) =>
    dispatch(inspectionAction.editItem(roomName, item.attributeName, change));

  const view = useRef<View>(null);
  const wasPressed = useRef(false);
  const isOpen = needsAttention(item);
  function choose(status: number) {
    wasPressed.current = true;
    edit({ status });
  }
  useEffect(() => {
    if (isOpen && wasPressed.current && view.current) onOpened(view.current);
    wasPressed.current = false;
  }, [item.status, isOpen, onOpened]);

  return (
    <View ref={view} style={styles.item}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.title}>
            {isMarked && !isComplete(item) && <UnfinishedMark />}
            <Text style={styles.name}>{item.attributeName}</Text>
          </View>
          {!!item.attributeDescription && <Text style={styles.description}>{item.attributeDescription}</Text>}
        </View>
        <StatusButtons item={item} onChoose={choose} />
      </View>
      {isOpen && <Details item={item} onEdit={edit} />}
    </View>
  );
});

const { size, space, text, theme } = appStyles;
const styles = createThemedStyles({
  item: {
    paddingVertical: space.m,
    paddingHorizontal: space.m,
    borderTopWidth: size.thinLine,
    borderColor: theme.line2,
  },
  row: { ...appStyles.splitRow, columnGap: space.s, alignItems: 'flex-start' },
  texts: { flex: 1, minWidth: 100 * appStyles.fontScale },
  title: { justifyContent: 'center' },
  name: text.label,
  description: text.small,
});
