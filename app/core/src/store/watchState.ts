import type { Store } from 'redux';

/** Calls back whenever the selected part of the state changes. Returns the function that ends this. */
export function watchState<State, Part>(
  store: Pick<Store<State>, 'getState' | 'subscribe'>,
  select: (state: State) => Part,
  onChange: (part: Part) => void,
): () => void {
  let last = select(store.getState());
  return store.subscribe(() => {
    const part = select(store.getState());
    if (part === last) return;
    last = part;
    onChange(part);
  });
}
