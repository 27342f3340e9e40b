import { DaySchedule, type ScheduleProps } from './DaySchedule';
import { StaySchedule } from './StaySchedule';

/** Either one day's time slots, or a calendar for stays of several days. */
export const AmenitySchedule = (props: ScheduleProps) =>
  props.amenity.reservationType === 'multiDay' ? <StaySchedule {...props} /> : <DaySchedule {...props} />;
