import { runSaga } from 'redux-saga';
import { ApiError } from '@core/api';
import { type PropertyAction, unansweredAction } from './actions';
import { propertyReducer } from './reducer';
import { type Kept, sendOnce } from './sendOnce';

/** The line may break before the service hears of it, or before it has answered, and stay broken. */
type Line = 'holds' | 'breaks before' | 'breaks after' | 'breaks after, for a while';

function startOffice() {
  const kept: Kept[] = [];
  let property = propertyReducer(undefined, unansweredAction.noteUnanswered(''));
  const phone = {
    dispatch: (action: PropertyAction) => (property = propertyReducer(property, action)),
    getState: () => ({ property }),
    onError: () => undefined,
  };
  let line: Line = 'holds';
  let isBroken = false;
  const fail = () => {
    throw new ApiError('Network error');
  };
  const look = async () => (isBroken ? fail() : [...kept]);
  async function send() {
    if (line === 'breaks before') return fail();
    kept.push({ key: String(kept.length), id: kept.length });
    isBroken = line === 'breaks after, for a while';
    return line === 'holds' ? { id: kept.length - 1 } : fail();
  }
  return {
    kept,
    press(formId: string, sent: object, state: Line = 'holds') {
      line = state;
      isBroken = false;
      const outcome = runSaga(phone, sendOnce, { formId, ...sent }, look, send).toPromise<{ id?: number }>();
      return outcome.then(
        ({ id }) => id,
        ({ message }) => message as string,
      );
    },
  };
}

const tap = { message: 'The tap drips.' };

test('what arrived is never sent again, though its answer got lost', async () => {
  const { kept, press } = startOffice();
  expect(await press('first', tap, 'breaks after')).toBe(0);
  expect(await press('second', tap, 'breaks after, for a while')).toBe('Network error');
  expect(await press('second', tap)).toBe(1);
  expect(kept).toHaveLength(2);
});

test('what didn’t arrive, what was changed since, and another one like it are sent', async () => {
  const { kept, press } = startOffice();
  expect(await press('first', tap)).toBe(0);
  expect(await press('second', tap, 'breaks before')).toBe('Network error');
  expect(await press('second', tap)).toBe(1);
  expect(await press('third', tap, 'breaks after, for a while')).toBe('Network error');
  expect(await press('third', { message: 'Both taps drip.' })).toBe(3);
  expect(kept).toHaveLength(4);
});
