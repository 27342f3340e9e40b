import type { UnitRecord } from '@core/api/types';
import { getInitialState } from '@core/store/wrappers';
import { type UnitAction, unitAction } from './actions';
import { unitReducer } from './reducer';
import { unitSelector } from './selectors';

const home: UnitRecord = {
  id: 4,
  name: '4B',
  property: { id: 2, name: 'The Oaks' },
  schedule_state: 'away',
  schedule: {
    id: 9,
    name: 'nine-to-five',
    enabled: true,
    schedule_items: {
      Monday: { home_thermostat_mode: 'heat', home_heat_setpoint: 68 },
      Friday: { home_thermostat_mode: 'off', away_thermostat_mode: 'cool', away_cool_setpoint: 78 },
    },
  },
};

const empty = getInitialState(unitReducer);
const reduce = (...actions: UnitAction[]) => ({
  unit: actions.reduce((state, action) => unitReducer(state, action), empty),
  edits: [],
});
const loaded = unitAction.fetchUnitSuccess(home);

test('a partial answer keeps what it lacks, and another unit takes the place of the one before', () => {
  const partial = { id: '4', name: '4C' };
  expect(reduce(loaded, unitAction.fetchUnitSuccess(partial)).unit).toEqual({ ...home, ...partial });
  expect(reduce(loaded, unitAction.fetchUnitSuccess({ id: 5 })).unit).toEqual({ id: 5 });
});

const onEveryDay = unitAction.updateScheduleItemsOptimistic;

test('a change of the schedule goes to every day that it has', () => {
  const changed = reduce(loaded, onEveryDay({ away_thermostat_mode: 'off' }));
  expect(unitSelector.getScheduleItems(changed)).toEqual({
    Monday: { home_thermostat_mode: 'heat', home_heat_setpoint: 68, away_thermostat_mode: 'off' },
    Friday: { home_thermostat_mode: 'off', away_thermostat_mode: 'off', away_cool_setpoint: 78 },
  });
  expect(unitSelector.getScheduleItems(reduce(onEveryDay({ home_heat_setpoint: 70 })))).toBeUndefined();
});

test('the settings show the temperatures that the mode uses', () => {
  const shown = (state: ReturnType<typeof reduce>) =>
    unitSelector
      .getScheduleSettings(state)
      .map(({ title, data }) => [title, ...data.map(({ circleText, text }) => `${text}: ${circleText}`)]);
  expect(shown(reduce(loaded))).toEqual([
    ['Home Settings', 'temperature mode: off'],
    ['Away Settings', 'temperature mode: cool', 'cool settings: 78°'],
  ]);
  const auto = onEveryDay({
    home_thermostat_mode: 'auto',
    home_heat_setpoint: 68,
    home_cool_setpoint: 75,
  });
  expect(shown(reduce(loaded, auto))[0]).toEqual([
    'Home Settings',
    'temperature mode: auto',
    'heat settings: 68°',
    'cool settings: 75°',
  ]);
  expect(unitSelector.getScheduleSettings(reduce())).toEqual([]);
});

test.each([
  ['nine-to-five', '9 to 5'],
  ['toString', undefined],
  [undefined, undefined],
])('the schedule "%s" is called "%s"', (name, title) => {
  const state = reduce(unitAction.fetchUnitSuccess({ schedule: { name } }));
  expect(unitSelector.getScheduleType(state)?.title).toBe(title);
  expect(unitSelector.hasSchedule(state)).toBe(title !== undefined);
});
