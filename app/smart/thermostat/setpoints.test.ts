import { type Setpoints, step } from './setpoints';

test.each<[Setpoints, 'heat' | 'cool', number, Setpoints]>([
  [{ heat: 70, cool: 74 }, 'heat', 2, { heat: 72, cool: 75 }],
  [{ heat: 70, cool: 74 }, 'cool', -2, { heat: 69, cool: 72 }],
  [{ heat: 70, cool: 74 }, 'cool', 1, { heat: 70, cool: 75 }],
  [{ heat: 57, cool: 61 }, 'cool', -9, { heat: 57, cool: 60 }],
  [{ heat: 79, cool: 90 }, 'heat', 9, { heat: 80, cool: 90 }],
  [{ heat: 79 }, 'heat', 9, { heat: 80 }],
  [{ cool: 74 }, 'cool', -1, { cool: 73 }],
  [{ heat: 50 }, 'heat', 3, { heat: 53 }],
  [{ heat: 50 }, 'heat', -1, { heat: 50 }],
])('%j with %s changed by %i gives %j', (before, kind, by, after) => {
  let setpoints = before;
  for (let i = 0; i < Math.abs(by); i++) setpoints = step(setpoints, kind, by > 0 ? 1 : -1);
  expect(setpoints).toEqual(after);
});
