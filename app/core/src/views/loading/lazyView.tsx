import { useLayoutEffect, useState, type ComponentType, type ReactNode } from 'react';
import { sentry } from '../../services/sentry';
import { ErrorBoundary } from './ErrorBoundary';
import { LoadingPlaceholder } from './LoadingPlaceholder';

/** A browser may be offline for a while. */
const NEXT_ATTEMPT = 3000;

type Loading = { attempt: number; status: 'loading' | 'ready' | 'failed' };

type Options<Props> = {
  /** Shown when loading takes long. */
  waiting?: () => ReactNode;
  /** Shown when the code can't be loaded, or the view fails. */
  failed?: (retry: () => void) => ReactNode;
  /** Shown immediately until the view has loaded, and when it fails. */
  standIn?: (props: Props, isLoading: boolean) => ReactNode;
};

export type LazyView<Props> = ComponentType<Props> & {
  /** Loads the code in advance, so that the view appears at once. */
  load: () => Promise<void>;
};

/**
 * A view whose code is loaded when it is first rendered. Without options it shows nothing until then, and nothing when
 * it fails. React's own `lazy` would delay it by up to 300 ms after any other loading on the screen, and would never
 * try again after a failure, such as while the browser was offline.
 */
export function lazyView<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  { waiting = () => null, failed, standIn }: Options<Props> = {},
): LazyView<Props> {
  let View: ComponentType<Props> | undefined;
  const loadView = async () => {
    View = (await load()).default;
  };

  function LazyView(props: Props) {
    const [{ attempt, status }, setLoading] = useState<Loading>({ attempt: 1, status: 'loading' });

    // A layout effect: loading starts before the first paint.
    useLayoutEffect(() => {
      if (View) return;
      let isCurrent = true;
      let timer: ReturnType<typeof setTimeout>;
      async function start() {
        try {
          await loadView();
          if (isCurrent) setLoading({ attempt, status: 'ready' });
        } catch (error) {
          if (!isCurrent) return;
          if (attempt === 1) sentry.captureException(error);
          setLoading({ attempt, status: 'failed' });
          timer = setTimeout(() => setLoading({ attempt: attempt + 1, status: 'failed' }), NEXT_ATTEMPT);
        }
      }
      void start();
      return () => {
        isCurrent = false;
        clearTimeout(timer);
      };
    }, [attempt]);

    const inPlace = (retry: () => void) => (standIn ? standIn(props, false) : failed?.(retry));
    if (View)
      return (
        <ErrorBoundary failed={inPlace}>
          <View {...props} />
        </ErrorBoundary>
      );
    if (standIn) return standIn(props, true);
    if (status === 'failed' && failed)
      return failed(() => setLoading({ attempt: attempt + 1, status: 'loading' }));
    return <LoadingPlaceholder>{waiting}</LoadingPlaceholder>;
  }
  return Object.assign(LazyView, { load: loadView });
}
