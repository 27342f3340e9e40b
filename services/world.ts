import type { UploadedFile } from './http/body';
import { createTaps, type Taps } from './partners/push';
import { seed, type State } from './state';
import { createTokens, type Tokens } from './tokens';

/** Everything that a request may change. */
export type World = {
  state: State;
  tokens: Tokens;
  /** Files that residents sent, by the name under which `/pages/uploads` shows them. */
  uploads: Map<string, UploadedFile>;
  taps: Taps;
};

export const createWorld = (): World => ({
  state: seed(),
  tokens: createTokens(),
  uploads: new Map(),
  taps: createTaps(),
});

/** Restores the initial state. Tokens that were issued earlier work again, so that browsers can stay signed in. */
export function resetWorld(world: World) {
  world.state = seed();
  world.tokens.reset();
  world.uploads.clear();
  world.taps.clear();
}
