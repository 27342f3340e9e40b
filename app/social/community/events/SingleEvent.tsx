import { Image, Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { CommunityEvent } from '@core/api/types';
import { time } from '@core/utils/time';
import { EndSpace } from '@core/views/lists/EndSpace';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { profileSelector } from '@/store/profile/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { ScrollViewWithBackToTop } from '../parts/ScrollViewWithBackToTop';
import type { CommunityParams } from '../routes';
import { eventsAction, singleEventAction } from '../state/actions';
import { singleEventSelector } from '../state/selectors';
import { AttendButton, type Attendance } from './AttendButton';
import { UserAvatar } from './UserAvatar';

type ContainerProps = NativeStackScreenProps<CommunityParams, 'SingleEvent'>;

export default function SingleEventContainer({ route }: ContainerProps) {
  const { threadId } = route.params;
  const dispatch = useAppDispatch();
  const userId = useAppSelector(authSelector.getUserId);
  const picture = useAppSelector(profileSelector.getUserProfilePicUrl);
  const isAttending = useAppSelector((state) => singleEventSelector.isAttendingEvent(state, userId));
  const event = useFreshStoreData(
    {
      get: (state) => singleEventSelector.getSingleEvent(state, threadId),
      hasFailed: singleEventSelector.hasFailed,
      fetch: () => singleEventAction.fetchSingleEvent({ threadId }),
    },
    { id: threadId },
  );
  return (
    <WhenLoaded answer={event} failure="Something went wrong">
      {(loaded) => (
        <SingleEvent
          event={loaded}
          isAttending={isAttending}
          picture={picture}
          attend={() => dispatch(eventsAction.attendEvent({ threadId }))}
          unattend={() => dispatch(eventsAction.unattendEvent({ threadId }))}
        />
      )}
    </WhenLoaded>
  );
}

type Props = Attendance & { event: Partial<CommunityEvent>; picture: string | null };

const events = {
  attend: 'COMMUNITY_DETAILS_ATTEND_CLICKED',
  unattend: 'COMMUNITY_DETAILS_UNATTEND_CLICKED',
  confirm: 'COMMUNITY_DETAILS_UNATTEND_CONFIRM',
} as const;

function SingleEvent({ event, picture, ...attendance }: Props) {
  const { title, body, event_datetime: start = 0, event_end_datetime: end, metadata } = event;
  const { from, to } = time.getTimeDuration(start, end ?? start);
  const image = metadata?.images?.[0];
  return (
    <ScrollViewWithBackToTop>
      <View style={styles.part}>
        <View style={styles.people}>
          <UserAvatar
            isAttending={attendance.isAttending}
            picture={picture}
            rsvps={event.rsvps}
            rsvpCount={event.rsvps_count}
          />
          <AttendButton {...attendance} type={outlinedButtonTypes.TYPE1} events={events} />
        </View>
        <View style={styles.line} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <View>
          <Text style={styles.time}>{time.getDateString(start)}</Text>
          <Text style={styles.time}>{end ? `${from} - ${to}` : from}</Text>
        </View>
      </View>
      {image && <Image source={{ uri: image }} style={styles.image} aria-hidden />}
      <View style={styles.part}>
        <Hyperlink style={styles.body}>{body}</Hyperlink>
      </View>
      <EndSpace />
    </ScrollViewWithBackToTop>
  );
}

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  part: { gap: space.m, padding: 0.05 * dimension.fullWidth },
  people: { flexDirection: 'row', alignItems: 'center' },
  line: { width: 0.15 * dimension.fullWidth, height: 2, backgroundColor: theme.accent },
  title: text.dialogTitle,
  time: text.body,
  image: {
    width: dimension.fullWidth,
    height: dimension.fullWidth,
    backgroundColor: theme.background,
  },
  body: { ...text.body, color: theme.text1 },
});
