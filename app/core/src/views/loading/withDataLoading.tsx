import React, { useLayoutEffect, useRef, type ComponentType } from 'react';

export type DataProps = { isFetching?: boolean; fetchData?: () => void };

export type DataLoadingOptions<P> = {
  /** In place of the input `fetchData`. */
  fetchData?: (props: P) => void;
  shouldFetchOnComponentDidUpdate?: (props: P, previous: P) => boolean;
};

/**
 * `withDataLoading(Loading)(Screen)` asks for the screen's data when it is first shown, and shows `Loading`
 * in its place while `isFetching`.
 */
export const withDataLoading =
  (Loading: ComponentType) =>
  <P extends object>(View: ComponentType<P>, options: DataLoadingOptions<P & DataProps> = {}) => {
    function WithDataLoading(props: P & DataProps) {
      const previous = useRef<P & DataProps>(undefined);
      // Before the first paint, so that the screen never flashes without its data.
      useLayoutEffect(() => {
        const isDue = !previous.current || options.shouldFetchOnComponentDidUpdate?.(props, previous.current);
        previous.current = props;
        if (!isDue) return;
        if (options.fetchData) options.fetchData(props);
        else props.fetchData?.();
      });
      const { isFetching, fetchData: _fetchData, ...rest } = props;
      return isFetching ? <Loading /> : <View {...(rest as P)} />;
    }
    return WithDataLoading;
  };
