import { call, type Routine } from './effects';

const lastTurns = new Map<string, Promise<void>>();

/** Runs the routine after all earlier ones for the same thing have ended, so that quick edits arrive in order. */
export const inTurn = <Result>(thing: string, routine: Routine<Result>): Routine<Result> =>
  function* () {
    let before = lastTurns.get(thing);
    let end = () => {};
    const turn = new Promise<void>((ended) => (end = ended));
    lastTurns.set(thing, turn);
    const leave = () => {
      if (lastTurns.get(thing) === turn) lastTurns.delete(thing);
      end();
    };
    try {
      if (before) yield* call(() => before);
      before = undefined;
      return yield* call(routine);
    } finally {
      if (before)
        void before.then(leave); // cancelled while waiting: later routines still wait for the earlier one
      else leave();
    }
  };
