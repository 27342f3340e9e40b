import { toDateTime } from '@core/utils/time';

/** "3/9/25", on the phone's calendar. */
export const getDate = (date?: string) => (date ? toDateTime(date).toFormat('L/d/yy') : 'N/A');
