import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { BUTTON_WIDTH } from '@/components/buttons/PillButton';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';
import { getShownPhotos, needsAttention } from '../state/rooms/items';
import type { ChecklistRoom } from '../state/rooms/readRooms';
import type { ChecklistParams } from '../routes';
import { Photo } from '../../parts/Photo';
import { SavedChecklist } from '../parts/SavedChecklist';

type Props = NativeStackScreenProps<ChecklistParams, 'CheckListSummary'>;

/** Shows what needs attention in each room before the resident signs. */
export default function CheckListSummary({ navigation }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <Text role="heading" style={styles.heading}>
        Checklist Summary
      </Text>
      <Line />
      <SavedChecklist>
        {({ rooms }) => (
          <ScrollView contentContainerStyle={styles.rooms}>
            {rooms.map((room) => (
              <Room
                key={room.category}
                room={room}
                onEdit={() => navigation.popTo('ListRooms', { roomName: room.category })}
              />
            ))}
          </ScrollView>
        )}
      </SavedChecklist>
      <View style={[styles.buttons, { paddingBottom: Math.max(bottom, space.l) }]}>
        <OutlinedButton text="Cancel" width={BUTTON_WIDTH / 3} onPress={navigation.goBack} />
        <SolidButton
          text="E-Sign and Submit"
          width={(2 * BUTTON_WIDTH) / 3}
          onPress={() => navigation.navigate('ESignature')}
        />
      </View>
    </View>
  );
}

function Room({ room, onEdit }: { room: ChecklistRoom; onEdit: () => void }) {
  const items = room.next_level.filter(needsAttention);
  const photos = items.flatMap(getShownPhotos).flatMap(({ imageUrl }) => imageUrl ?? []);
  return (
    <View style={styles.room}>
      <Text style={styles.name}>{room.category}</Text>
      <View style={styles.line}>
        <Text style={styles.text}>
          Need Attention: <Text style={styles.strong}>{items.length} Items</Text>
        </Text>
        <UnderlinedTextButton text="Edit" accessibilityLabel={`Edit ${room.category}`} onPress={onEdit} />
      </View>
      {photos.length > 0 && (
        <View style={styles.photos}>
          {photos.map((uri, index) => (
            <Photo
              key={uri}
              uri={uri}
              label={`Photo ${index + 1} of ${room.category}`}
              style={styles.photo}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const { dimension, radius, space, text, theme } = appStyles;
const inset = appStyles.edge;
const SIDE = 0.09 * dimension.fullWidth;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  heading: { ...text.dialogTitle, paddingHorizontal: inset, paddingVertical: space.m },
  rooms: { gap: space.l, paddingHorizontal: inset, paddingVertical: space.l },
  room: { gap: space.s },
  name: { ...text.rowTitle, ...text.strong },
  line: appStyles.splitRow,
  text: { ...text.body, flexShrink: 1 },
  strong: text.strong,
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  photo: { width: SIDE, height: SIDE, borderRadius: radius.s },
  buttons: {
    ...appStyles.splitRow,
    justifyContent: 'center',
    columnGap: space.s,
    paddingTop: space.m,
    paddingHorizontal: space.m,
    backgroundColor: theme.background,
  },
});
