import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';

type Answers = { onPull: (distance: number) => void; onRelease: (distance: number) => void };

const SLOP = 8;

const swallow = (event: Event) => event.stopPropagation();

/** Follows a finger or the mouse that pulls down the list inside `box`, while the list is scrolled to its top. */
export function usePull(box: RefObject<View | null>, answers: Answers) {
  const onPull = useEffectEvent(answers.onPull);
  const onRelease = useEffectEvent(answers.onRelease);

  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    let from: number | undefined;
    let distance = 0;

    const start = (y = 0) => {
      const list = [...element.children].find((child) => child.scrollHeight > child.clientHeight);
      from = (list?.scrollTop ?? 0) <= 0 ? y : undefined;
      distance = 0;
    };
    const move = (event: Event, y = 0) => {
      if (from === undefined) return;
      const isScrolling = distance === 0 && y < from - SLOP;
      if (isScrolling) from = undefined;
      else if (distance > 0 || y > from + SLOP) {
        distance = Math.max(1, y - from - SLOP);
        if (event.cancelable) event.preventDefault();
        onPull(distance);
      }
    };
    const end = () => {
      if (distance > 0) {
        onRelease(distance);
        element.addEventListener('click', swallow, { capture: true, once: true }); // no press on a row
        setTimeout(() => element.removeEventListener('click', swallow, { capture: true }));
      }
      from = undefined;
      distance = 0;
    };

    const listening = new AbortController();
    const { signal } = listening;
    element.addEventListener('touchstart', (event) => start(event.touches[0]?.clientY), {
      signal,
      passive: true,
    });
    element.addEventListener('touchmove', (event) => move(event, event.touches[0]?.clientY), {
      signal,
      passive: false,
    });
    element.addEventListener('touchend', end, { signal });
    element.addEventListener('touchcancel', end, { signal });
    element.addEventListener('mousedown', (event) => start(event.clientY), { signal });
    window.addEventListener('mousemove', (event) => move(event, event.clientY), { signal });
    window.addEventListener('mouseup', end, { signal });
    return () => listening.abort();
  }, [box]);
}
