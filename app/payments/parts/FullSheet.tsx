import { BottomSheet, type BottomSheetProps } from '@/components/overlays/BottomSheet';

type Props = Pick<BottomSheetProps, 'isVisible' | 'children'> & { onClose: () => void };

/** A full-screen sheet. It can't be swiped away: its content needs a `TitleBar` to close it. */
export const FullSheet = ({ onClose, ...props }: Props) => (
  <BottomSheet {...props} onBackdropPress={onClose} swipeDirection={null} contentContainerStyle={sheet} />
);

const sheet = {
  height: '100%',
  maxHeight: '100%',
  padding: 0,
  paddingTop: 0,
  paddingBottom: 0,
  borderTopLeftRadius: 0,
  borderTopRightRadius: 0,
} as const;
