import { getInitialState } from '@core/store/wrappers';
import { type PropertyInfoAction, propertyInfoAction } from './actions';
import { propertyInfoReducer } from './reducer';
import { propertyInfoSelector } from './selectors';

const empty = getInitialState(propertyInfoReducer);
const reduce = (...actions: PropertyInfoAction[]) => ({
  propertyInfo: actions.reduce((state, action) => propertyInfoReducer(state, action), empty),
});

test('the team are those with a name, and the office number can be read', () => {
  const state = reduce(
    propertyInfoAction.fetchPropertyStaffSuccess({ data: [{ title: 'Concierge' }, { name: 'Ada' }] }),
    propertyInfoAction.fetchPropertyBasicInfoSuccess({ name: 'The Oaks', phone_number: '+15550100123' }),
  );
  expect(propertyInfoSelector.getPropertyStaff(state)).toEqual([{ name: 'Ada' }]);
  expect(propertyInfoSelector.getPropertyBasicInfo(state)).toMatchObject({
    propertyName: 'The Oaks',
    phoneNumber: '(555) 010-0123',
  });
  expect(propertyInfoSelector.getPropertyStaff(reduce())).toEqual([]);
});
