import { useState } from 'react';
import { api } from '@core/api';
import type { Facility } from '@core/api/types';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { TabView } from '@/components/screens/TabView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { amenityAction } from '../../state/actions';
import { amenitySelector } from '../../state/selectors';
import { getDayFromNow, useAskReservations } from '../parts/useAskReservations';
import { useReservationData } from '../parts/useReservationData';
import { ReservationList } from './ReservationList';
import { groupByMonth, type ReservationRow } from './sections';

/** Loads the amenities first: rows show their names, and their time zone decides which reservations are past. */
export default function Reservations() {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const amenities = useServerData(() => api.getAmenitiesList(propertyId), appMessages.failedToFetchAmenities);
  return (
    <WhenLoaded answer={amenities} failure="Your reservations could not be loaded.">
      {(facilities) => <ReservationTabs facilities={facilities} />}
    </WhenLoaded>
  );
}

const tabs = [
  { key: 'upcoming', title: 'Upcoming' },
  { key: 'past', title: 'Past' },
] as const;

const DAYS = 365;

function ReservationTabs({ facilities }: { facilities: readonly Facility[] }) {
  const [chosen, choose] = useState<ReservationRow>();
  const ask = useAskReservations(facilities);
  const answers = {
    upcoming: useReservationData(
      () => ask({ maxDate: getDayFromNow(DAYS) }),
      appMessages.failedToFetchNextReservation,
    ),
    past: useServerData(
      () => ask({ minDate: getDayFromNow(-DAYS) }),
      appMessages.failedToFetchNextReservation,
    ),
  };
  const cancelled = useAppSelector(amenitySelector.getCancelled);
  const isOver = ({ id }: ReservationRow) => cancelled.includes(id);

  return (
    <>
      <TabView
        routes={tabs}
        renderScene={({ route: { key } }) => (
          <WhenLoaded answer={answers[key]} failure="Your reservations could not be loaded.">
            {(data) =>
              data.length > 0 ? (
                <ReservationList
                  sections={groupByMonth(key === 'past' ? [...data].reverse() : data, facilities)}
                  cancel={key === 'upcoming' ? { ask: choose, isOver } : undefined}
                />
              ) : (
                <EmptyBackgroundWithMessage message={`No ${key} reservations`} />
              )
            }
          </WhenLoaded>
        )}
      />
      <CancelSheet row={chosen} close={() => choose(undefined)} />
    </>
  );
}

function CancelSheet({ row, close }: { row?: ReservationRow; close: () => void }) {
  const dispatch = useAppDispatch();
  return (
    <BottomSheetWithButtons
      isVisible={!!row}
      onBackdropPress={close}
      titleText="Are you sure you wish to cancel this reservation?"
      buttons={[
        { text: 'No, go back', type: outlinedButtonTypes.TYPE1, onPress: close },
        {
          text: 'Yes',
          onPress() {
            if (row) dispatch(amenityAction.cancelReservation(row.id, row.title));
            close();
          },
        },
      ]}
    />
  );
}
