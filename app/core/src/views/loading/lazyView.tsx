import { useEffect, useLayoutEffect, useReducer, useState, type ComponentType, type ReactNode } from 'react';
import { sentry } from '../../services/sentry';

/** Long enough that a quick load shows no sign of itself. */
const PATIENCE = 200;
/** A browser may be offline for a while. */
const NEXT_ATTEMPT = 3000;

function Waiting({ children }: { children: () => ReactNode }) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return isLong && children();
}

/**
 * A view whose code loads when it is first drawn. It appears as soon as it is there; React's own `lazy` keeps it back
 * for 300 ms after anything on the screen had to wait.
 */
export function lazyView<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  waiting: () => ReactNode = () => null,
): ComponentType<Props> {
  let View: ComponentType<Props> | undefined;

  return function LazyView(props: Props) {
    const [, redraw] = useReducer((count: number) => count + 1, 0);

    // Loading doesn't wait for the drawing to be painted.
    useLayoutEffect(() => {
      if (View) return;
      let isCurrent = true;
      let timer: ReturnType<typeof setTimeout>;
      async function attempt() {
        try {
          View = (await load()).default;
          if (isCurrent) redraw();
        } catch (error) {
          sentry.captureException(error);
          if (isCurrent) timer = setTimeout(attempt, NEXT_ATTEMPT);
        }
      }
      void attempt();
      return () => {
        isCurrent = false;
        clearTimeout(timer);
      };
    }, []);

    return View ? <View {...props} /> : <Waiting>{waiting}</Waiting>;
  };
}
