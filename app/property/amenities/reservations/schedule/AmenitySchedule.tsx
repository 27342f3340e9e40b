import { DaySchedule, type ScheduleProps } from './DaySchedule';
import { StaySchedule } from './StaySchedule';

/** Where a reservation begins: on a day's schedule, or on a calendar for several days. */
export const AmenitySchedule = (props: ScheduleProps) =>
  props.amenity.reservationType === 'multiDay' ? <StaySchedule {...props} /> : <DaySchedule {...props} />;
