import type { ReactNode } from 'react';
import type { Facility } from '@core/api/types';
import { DaySchedule } from './DaySchedule';
import { StaySchedule } from './StaySchedule';

export type ScheduleProps = {
  amenity: Facility;
  /** Shows a button below the whole screen, or none. */
  setBottomComponent: (element?: ReactNode) => void;
};

/** Where a reservation begins: on a day's schedule, or on a calendar for several days. */
export const AmenitySchedule = (props: ScheduleProps) =>
  props.amenity.reservationType === 'multiDay' ? <StaySchedule {...props} /> : <DaySchedule {...props} />;
