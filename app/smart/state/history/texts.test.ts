import type { DeviceEvent } from '@core/api/types';
import { formatEventMessage } from './texts';

const user_name = 'Ada';
const info = { message: 'Front Door Unlocked' };

test.each<[DeviceEvent, string]>([
  [{ event_code: 1200, user_name, meta_data: { user_code_1: '' } }, 'resident code used by ada'],
  [{ event_code: 1300, meta_data: {} }, 'temporary code created'],
  [
    { event_code: 1500, info, user_name, meta_data: { action_type: 'manual' } },
    'front door unlocked with key',
  ],
  [
    { event_code: 1500, info, user_name, meta_data: { action_type: 'keypad', code_index: 'temporary' } },
    'front door unlocked using temporary code',
  ],
  [
    { event_code: 1500, info, user_name, meta_data: { action_type: 'keypad', code_index: 'other' } },
    'front door unlocked by ada',
  ],
  [{ event_code: 1400, info, meta_data: { action_type: 'auto' } }, 'front door unlocked automatically'],
  [
    { event_code: 2300, info: { message: 'Heat Set' }, user_name, meta_data: { occ_heat_sp: 70 } },
    'heat set to 70° by ada',
  ],
  [{ event_code: 3000, resource: { name: 'Desk LAMP' } }, 'desk lAMP turned on'],
  [{ event_code: 77, info, user_name }, 'front door unlocked by ada'],
  [{ event_code: 3100 }, 'device turned off'],
  [{}, ''],
])('%j reads "%s"', (event, text) => {
  expect(formatEventMessage(event)).toBe(text);
});
