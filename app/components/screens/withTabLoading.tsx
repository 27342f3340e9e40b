import React, { useEffect, useEffectEvent, type ComponentType } from 'react';
import { JumpingDots } from '../loading/JumpingDots';

type TabProps = { focused: boolean; fetchData: () => void; isFetching: boolean };

/** Asks for a tab's data each time the tab is turned to, and shows the dots until it is there. */
export const withTabLoading = <P extends object>(Tab: ComponentType<P>) =>
  function WithTabLoading(props: P & TabProps) {
    const { focused, fetchData, isFetching } = props;
    const fetch = useEffectEvent(fetchData);
    useEffect(() => {
      if (focused) fetch();
    }, [focused]);
    return isFetching ? <JumpingDots /> : <Tab {...props} />;
  };
