import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { appStyles, createThemedStyles } from '@/theme';
import { needsAttention } from '../state/rooms/items';
import type { ChecklistRoom } from '../state/rooms/readRooms';

type Props = PropsWithChildren<{ rooms: readonly ChecklistRoom[]; onFinish: () => void }>;

/** No answer is mandatory, so "Finish" is always enabled. */
export const FollowUpScreen = ({ rooms, onFinish, children }: Props) => (
  <ScreenWithStickyButton renderButtons={() => <SolidButton small text="Finish" onPress={onFinish} />}>
    <View style={styles.body}>
      <Text style={styles.text}>
        You indicated
        <Text style={styles.strong}>
          {` ${rooms.filter(({ next_level }) => next_level.some(needsAttention)).length} `}
        </Text>
        rooms that require attention. We need a few details.
      </Text>
      {children}
    </View>
  </ScreenWithStickyButton>
);

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  body: { alignSelf: 'center', width: 0.8 * dimension.fullWidth, gap: space.l, paddingVertical: space.l },
  text: text.lead,
  strong: text.strong,
});
