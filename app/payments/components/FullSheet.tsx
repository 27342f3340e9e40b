import { BottomSheet, type BottomSheetProps } from '@/components/overlays/BottomSheet';
import { appStyles } from '@/theme';

type Props = Pick<BottomSheetProps, 'isVisible' | 'children'> & { onClose: () => void };

/** As high as the screen. All swipes are for its content, which has a `TitleBar` to close it. */
export const FullSheet = ({ onClose, ...props }: Props) => (
  <BottomSheet {...props} onBackdropPress={onClose} swipeDirection={null} contentContainerStyle={sheet} />
);

const { fullHeight } = appStyles.dimension;
const sheet = {
  height: fullHeight,
  maxHeight: fullHeight,
  padding: 0,
  paddingTop: 0,
  paddingBottom: 0,
  borderTopLeftRadius: 0,
  borderTopRightRadius: 0,
} as const;
