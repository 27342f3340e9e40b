import { Text, View } from 'react-native';
import type { Facility, Reservation } from '@core/api/types';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { getDayFromNow, useAskReservations } from '../parts/useAskReservations';
import { useReservationData } from '../parts/useReservationData';
import { findFacility, formatTimes, nameDay } from '../parts/reservationText';

/** "Today, Pool 9:30 - 10:30 am" */
export function describeNext(reservation: Reservation | undefined, facilities: readonly Facility[]): string {
  if (!reservation) return 'No upcoming reservations';
  const facility = findFacility(facilities, reservation);
  const day = nameDay(reservation, facility ?? facilities[0], 'LLL dd, yyyy');
  const comma = /^\w+$/.test(day) ? ',' : '';
  const times = formatTimes(reservation).replaceAll(' ', '\u00a0'); // no line break inside the times
  return [day + comma, facility?.name, times].filter(Boolean).join(' ');
}

const DAYS = 360;

type Props = { facilities: readonly Facility[]; openAll: () => void };

export function NextReservation({ facilities, openAll }: Props) {
  const ask = useAskReservations(facilities);
  const { data, error } = useReservationData(
    () => ask({ maxDate: getDayFromNow(DAYS), limit: 1 }),
    appMessages.failedToFetchNextReservation,
  );
  return (
    <View style={styles.banner}>
      <Text numberOfLines={2 * appStyles.oneLine} style={styles.text}>
        <Text style={styles.label}>Next: </Text>
        {data ? describeNext(data[0], facilities) : error && 'could not be loaded'}
      </Text>
      <UnderlinedTextButton
        text="View All"
        onPress={openAll}
        textStyle={styles.link}
        containerStyle={styles.linkPlace}
      />
    </View>
  );
}

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: 0.08 * dimension.fullWidth,
    minHeight: Math.max(appStyles.touchTarget, 0.05 * dimension.fullHeight),
    marginBottom: space.s,
  },
  text: { ...text.small, flex: 1 },
  label: text.strong,
  link: { ...text.small, lineHeight: undefined },
  linkPlace: { alignSelf: 'center' },
});
