import { memo } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { TextButton } from '@/components/buttons/TextButton';
import { useAppDispatch } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { inspectionAction } from '../state/rooms/actions';
import { countComplete } from '../state/rooms/items';
import { RatingAttributes } from './RatingAttributes';
import type { ChecklistRoom } from '../state/rooms/readRooms';
import { UnfinishedMark } from './UnfinishedMark';

type Props = {
  room: ChecklistRoom;
  isMarked: boolean;
  /** Called with the view of an item whose rating opened the fields for comment and photos. */
  onItemOpened: (view: View) => void;
  /** Given only for rooms that may be removed. */
  onRemove?: (roomName: string) => void;
};

export const Room = memo(function Room({ room, isMarked, onItemOpened, onRemove }: Props) {
  const dispatch = useAppDispatch();
  const { category: name, opened, next_level: items } = room;
  const complete = countComplete(room);
  const isComplete = complete === items.length;
  return (
    <View style={styles.room}>
      <Touchable
        aria-expanded={opened}
        onPress={() => dispatch(inspectionAction.openRoom(name, !opened))}
        style={styles.header}
      >
        <View style={styles.title}>
          {isMarked && !isComplete && <UnfinishedMark />}
          <Text style={styles.name}>{name}</Text>
        </View>
        <View style={styles.progress}>
          <Text style={[styles.count, isComplete && styles.complete]}>
            {`${complete}/${items.length} Complete`}
          </Text>
          <Icon name={opened ? 'chevron-up' : 'chevron-down'} size={20} color={theme.getText2()} />
        </View>
      </Touchable>
      {opened &&
        items.map((item) => (
          <RatingAttributes
            key={item.attributeName}
            roomName={name}
            item={item}
            isMarked={isMarked}
            onOpened={onItemOpened}
          />
        ))}
      {opened && onRemove && (
        <TextButton
          text={`Remove ${name}`}
          onPress={() => onRemove(name)}
          textStyle={styles.remove}
          containerStyle={styles.removeButton}
        />
      )}
    </View>
  );
});

const { radius, size, space, text, theme, touchTarget } = appStyles;
const styles = createThemedStyles({
  room: { borderWidth: size.thinLine, borderColor: theme.line4, borderRadius: radius.m, overflow: 'hidden' },
  header: {
    ...appStyles.splitRow,
    columnGap: space.s,
    minHeight: 56,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  title: { flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
  name: text.rowTitle,
  progress: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  count: text.small,
  complete: text.strong,
  remove: { ...text.label, color: theme.errorText },
  removeButton: {
    alignSelf: 'center',
    minHeight: touchTarget,
    justifyContent: 'center',
    marginBottom: space.s,
  },
});
