function createSignal() {
  const listeners = new Set<() => void>();
  return {
    tell: () => listeners.forEach((listener) => listener()),
    listen: (listener: () => void) => void listeners.add(listener),
  };
}

/** The resident has pressed something. Listeners are called before the press takes effect. */
export const pressed = createSignal();
/** A request is sent to a server or to the hub. */
export const asked = createSignal();
/** The phone couldn't store something, mostly because it is full. */
export const notStored = createSignal();
