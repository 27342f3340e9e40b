import type { SlotStatus } from '@core/api/types';
import { readDay } from '../schedule/facilityDay';
import { getEndTimes, getStartTimes } from './times';

const DAY = '2026-05-01';
const slot = (startTime: number, endTime: number, status: SlotStatus) => ({
  startDate: DAY,
  endDate: DAY,
  startTime,
  endTime,
  status,
});

test('a request is from a start to a later end, on the day’s free hours that are still to come', () => {
  const timeSlots = [
    slot(700, 800, 'open'),
    slot(800, 900, 'closed'),
    slot(900, 1000, 'open'),
    slot(1000, 1100, 'full'),
    slot(1100, 1200, 'available'),
    slot(1100, 2400, 'open'),
  ];
  const currentFacilityDate = { date: DAY, time: 930 };
  const day = readDay({ facilityUuid: 'hall' }, { timeSlots, currentFacilityDate }, DAY);
  const read = (choices: ReturnType<typeof getStartTimes>) =>
    choices.map(({ name, disabled }) => (disabled ? `(${name})` : name));
  expect(read(getStartTimes(day))).toEqual(['9:00am', '11:00am']);
  expect(read(getEndTimes(day, undefined))).toEqual(['10:00am', '12:00pm', '12:00am']);
  expect(read(getEndTimes(day, 11 * 60))).toEqual(['(10:00am)', '12:00pm', '12:00am']);
});
