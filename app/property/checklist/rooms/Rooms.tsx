import { useReducer, useState } from 'react';
import { View } from 'react-native';
import { api } from '@core/api';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { readAgain, useServerAction, useServerData } from '@/store/hooks/server';
import { appStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { inspectionAction } from '../state/rooms/actions';
import { useFreshChecklistInfo } from '../parts/useFreshChecklistInfo';
import type { ChecklistParams } from '../routes';
import { useDueDate } from '../parts/useDueDate';
import { AddRoom } from './AddRoom';
import { FinishedChecklist } from './FinishedChecklist';
import { inspectionSelector } from '../state/rooms/selectors';
import type { ChecklistRoom } from '../state/rooms/readRooms';
import { findUnfinishedRooms } from '../state/rooms/workers';
import { RemoveRoom } from './RemoveRoom';
import { Room } from './Room';
import { useRoomScroll } from './useRoomScroll';

type Props = {
  rooms: readonly ChecklistRoom[];
  params: ChecklistParams['ListRooms'];
};

export function Rooms({ rooms, params }: Props) {
  const { dispatch, run } = useAppStore();
  const { scrollView, list, registerRoom, scrollTo, openOnly, reveal } = useRoomScroll(rooms, params);
  const checklistInfo = useFreshChecklistInfo(); // its status changes with the first save
  const isMarked = checklistInfo?.checklistStatus === 'In Progress';
  const { calculatedDueDate, isToCome } = useDueDate(checklistInfo);
  const isAdding = useAppSelector(inspectionSelector.isAddingRoom);
  const categories = useServerData(api.getMimoChecklistCategory, appMessages.failedToFetchChecklistCategory);

  const [sheet, setSheet] = useState<'add' | 'remove' | 'unfinished'>();
  const [additions, countAddition] = useReducer((count: number) => count + 1, 0);
  // Not cleared when the sheet closes: it is still visible while it slides away.
  const [toRemove, setToRemove] = useState('');
  const [unfinished, setUnfinished] = useState<readonly ChecklistRoom[]>([]);
  const close = () => setSheet(undefined);

  function askForRoom() {
    countAddition();
    setSheet('add');
    readAgain(categories);
  }
  function askToRemove(roomName: string) {
    setToRemove(roomName);
    setSheet('remove');
  }
  const save = (isFinished: boolean) =>
    dispatch(inspectionAction.saveRooms(isFinished, isToCome ? calculatedDueDate : ''));
  const [finish, isLooking] = useServerAction(() => run(findUnfinishedRooms), {
    onDone(missing) {
      if (missing?.length === 0) save(true);
      else if (missing) {
        setUnfinished(missing);
        setSheet('unfinished');
      }
    },
  });
  const isAdded = ({ category }: ChecklistRoom) =>
    !!categories.data && !categories.data.some((kind) => kind.category === category);

  return (
    <>
      <ScreenWithStickyButton
        scrollView={scrollView}
        renderButtons={() => (
          <View style={styles.buttons}>
            <OutlinedButton
              small
              text="Save & Exit"
              width={BUTTON_WIDTH}
              disabled={isLooking}
              onPress={() => save(false)}
            />
            <SolidButton
              small
              text="I'm Finished"
              width={BUTTON_WIDTH}
              isLoading={isLooking}
              onPress={finish}
            />
          </View>
        )}
      >
        <View ref={list} style={styles.rooms}>
          {rooms.map((room) => (
            <View key={room.category} ref={registerRoom(room.category)}>
              <Room
                room={room}
                isMarked={isMarked}
                onItemOpened={reveal}
                onRemove={isAdded(room) ? askToRemove : undefined}
              />
            </View>
          ))}
          <View style={styles.more}>
            <OutlinedButton small text="Add Another Room" isLoading={isAdding} onPress={askForRoom} />
          </View>
        </View>
      </ScreenWithStickyButton>
      <AddRoom
        key={additions}
        isVisible={sheet === 'add'}
        categories={categories}
        rooms={rooms}
        onClose={close}
        onAdd={(name, { id: categoryId }) => {
          scrollTo(name);
          dispatch(inspectionAction.fetchNewRoom({ name, categoryId }));
        }}
      />
      <RemoveRoom
        isVisible={sheet === 'remove'}
        roomName={toRemove}
        onCancel={close}
        onRemove={() => {
          close();
          dispatch(inspectionAction.removeRoom(toRemove));
        }}
      />
      <FinishedChecklist
        isVisible={sheet === 'unfinished'}
        rooms={unfinished}
        onClose={close}
        onSave={() => save(false)}
        onFix={({ category }) => openOnly(category)}
      />
    </>
  );
}

const { dimension, space } = appStyles;
const BUTTON_WIDTH = 0.43 * dimension.fullWidth;
const styles = {
  rooms: { gap: space.m, padding: space.m },
  more: { alignItems: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: space.m, paddingHorizontal: space.s },
} as const;
