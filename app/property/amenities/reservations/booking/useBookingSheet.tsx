import { useState } from 'react';
import type { Facility } from '@core/api/types';
import { AddReservationModal } from './AddReservationModal';
import type { FacilityDay } from '../schedule/facilityDay';
import { type Choice, updateChoice } from './booking';

type Options = {
  /** The latest availability: someone else may have booked meanwhile. */
  day?: FacilityDay;
  onBooked?: () => void;
};

/** Returns the booking sheet and a function that opens it. Its input is reset each time. */
export function useBookingSheet(facility: Facility, { day, onBooked }: Options) {
  const [opened, setOpened] = useState<{ choice: Choice; count: number }>();
  const [isVisible, setVisible] = useState(false);
  function open(choice: Choice) {
    setOpened({ choice, count: (opened?.count ?? 0) + 1 });
    setVisible(true);
  }
  const sheet = opened && (
    <AddReservationModal
      key={opened.count}
      facility={facility}
      choice={updateChoice(opened.choice, day)}
      isVisible={isVisible}
      onClose={() => setVisible(false)}
      onBooked={onBooked}
    />
  );
  return [sheet, open] as const;
}
