function createSignal() {
  const listeners = new Set<() => void>();
  return {
    tell: () => listeners.forEach((listener) => listener()),
    listen: (listener: () => void) => void listeners.add(listener),
  };
}

/** The resident presses something. It is told before what the press does. */
export const pressed = createSignal();
/** Something is asked of a server or of the hub. */
export const asked = createSignal();
/** The phone can't store something, mostly since it is full. */
export const notStored = createSignal();
