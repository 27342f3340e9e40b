import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';

type Props = { isVisible: boolean; roomName: string; onCancel: () => void; onRemove: () => void };

export const RemoveRoom = ({ isVisible, roomName, onCancel, onRemove }: Props) => (
  <BottomSheetWithButtons
    isVisible={isVisible}
    onBackdropPress={onCancel}
    titleText={`Are you sure you want to remove ${roomName} from your checklist?`}
    text="Once a room is removed you will not be able to undo this action. Instead you’ll have to manually add the room again."
    buttons={[
      { text: 'Cancel', type: 'outlined', onPress: onCancel },
      { text: 'Remove', onPress: onRemove },
    ]}
  />
);
