import { ScrollView, Text } from 'react-native';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import type { ChecklistRoom } from '../state/rooms/readRooms';

type Props = {
  isVisible: boolean;
  /** The rooms with unfinished items. */
  rooms: readonly ChecklistRoom[];
  onClose: () => void;
  onSave: () => void;
  onFix: (room: ChecklistRoom) => void;
};

const hint = "If you don't have an attribute, remember to mark it NA.";

/** Shown when the resident presses "I'm Finished" too early. */
export function FinishedChecklist({ isVisible, rooms, onClose, onSave, onFix }: Props) {
  const closeAnd = (next: () => void) => () => {
    onClose();
    next();
  };
  return (
    <BottomSheetWithButtons
      isVisible={isVisible}
      onBackdropPress={onClose}
      renderContent={() => (
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
          <Text role="heading" style={styles.title}>
            You have a few more items to complete in the following rooms.
          </Text>
          <Text style={styles.hint}>{hint}</Text>
          {rooms.map(({ category }) => (
            <Text key={category} style={styles.room}>
              {category}
            </Text>
          ))}
        </ScrollView>
      )}
      buttons={[
        { text: 'Save & Exit', type: 'outlined', onPress: closeAnd(onSave) },
        { text: 'Fix it now', onPress: closeAnd(() => rooms[0] && onFix(rooms[0])) },
      ]}
    />
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { alignItems: 'center', gap: space.s, paddingVertical: space.xl, paddingHorizontal: space.xl },
  title: { ...text.dialogTitle, textAlign: 'center' },
  hint: { ...text.small, textAlign: 'center', marginBottom: space.s },
  room: { ...text.rowTitle, ...text.strong, textAlign: 'center' },
});
