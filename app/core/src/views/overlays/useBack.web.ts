import { useEffect, useEffectEvent } from 'react';

type Back = (() => void) | undefined;

/** Only the last one handles "back", as on a phone: a sheet, but not the page below it. */
const active: (() => Back)[] = [];
const getLast = () => active.at(-1)?.();

document.addEventListener('keydown', (event) => {
  if (event.key === 'Escape') getLast()?.();
});

// TypeScript doesn't know the Navigation API yet, nor do older browsers: there, "back" leaves the screen below a sheet.
type Entry = { index: number };
type NavigateEvent = Event & { navigationType: string; userInitiated: boolean; destination: Entry };
const { navigation } = window as { navigation?: EventTarget & { currentEntry: Entry } };

/** Callbacks for the next steps through the history, which nobody else is told about. */
const hidden: (() => void)[] = [];
addEventListener('popstate', (event) => {
  const follow = hidden.shift();
  if (!follow) return;
  event.stopImmediatePropagation();
  follow();
});

// The app's own steps back aren't the resident's. Pressed again without a touch between, the browser insists and
// leaves.
navigation?.addEventListener('navigate', (event) => {
  const { navigationType, userInitiated, cancelable, destination } = event as NavigateEvent;
  const goBack = getLast();
  if (!goBack || navigationType !== 'traverse' || !userInitiated) return;
  if (cancelable) event.preventDefault();
  else if (window.parent === window) return;
  else {
    // A page inside a frame can't prevent the step, so it is undone.
    const steps = navigation.currentEntry.index - destination.index;
    hidden.push(
      () => history.go(steps),
      () => undefined,
    );
  }
  setTimeout(goBack); // it may take a step through the history too, which the browser drops during this event
});

export function useBack(isActive: boolean, onBack: Back) {
  const getBack = useEffectEvent(() => onBack);
  useEffect(() => {
    if (!isActive) return;
    const entry = () => getBack();
    active.push(entry);
    return () => void active.splice(active.indexOf(entry), 1);
  }, [isActive]);
}
