import type { MobileSettings, PropertyBasicInfo } from '@core/api/types';
import { getChecklistAccess } from './access';

const on: MobileSettings = { move_in_checklist: true };
const yardi: PropertyBasicInfo = { name: 'The Oaks', pms: 'yardi' };

test.each([
  [on, 11, yardi, 't0012', 'own'],
  [on, 11, yardi, 'r0012', 'shared'],
  [on, 11, yardi, 'T0012', 'none'],
  [on, 11, yardi, '', undefined], // the profile hasn't loaded
  [on, 11, { name: 'The Oaks', pms: 'domivo' }, '', 'own'],
  [on, 11, { name: 'The Oaks', pms: 'Yardi' }, '', 'own'],
  [on, 11, { name: 'The Oaks' }, '', 'own'],
  [on, 11, {}, 't0012', undefined], // the property hasn't loaded
  [on, -1, yardi, 't0012', undefined],
  [{}, 11, yardi, 't0012', undefined],
])('%j at %i, %j, account "%s": %s', (settings, propertyId, property, accountNumber, access) => {
  expect(getChecklistAccess({ settings, propertyId, unitId: 201, property, accountNumber })).toBe(access);
});
