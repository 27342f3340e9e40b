import { useCallback, useState } from 'react';
import type { Facility } from '@core/api/types';
import { AddReservationModal } from './AddReservationModal';
import type { Choice } from './booking';

/** The booking sheet, and what opens it. It begins anew each time, so that nothing of a cancelled booking is left. */
export function useBookingSheet(facility: Facility, onBooked?: () => void) {
  const [opened, setOpened] = useState<{ choice: Choice; count: number }>();
  const [isVisible, setVisible] = useState(false);
  const open = useCallback((choice: Choice) => {
    setOpened((before) => ({ choice, count: (before?.count ?? 0) + 1 }));
    setVisible(true);
  }, []);
  const sheet = opened && (
    <AddReservationModal
      key={opened.count}
      facility={facility}
      choice={opened.choice}
      isVisible={isVisible}
      onClose={() => setVisible(false)}
      onBooked={onBooked}
    />
  );
  return [sheet, open] as const;
}
