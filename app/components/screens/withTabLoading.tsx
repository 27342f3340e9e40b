import React, { useEffectEvent, useLayoutEffect, useState, type ComponentType } from 'react';
import { JumpingDots } from '../loading/JumpingDots';

type TabProps = { focused: boolean; fetchData: () => void; isFetching: boolean };

/** Asks for a tab's data each time the tab is turned to, and shows the dots until it is there. */
export const withTabLoading = <P extends object>(Tab: ComponentType<P>) =>
  function WithTabLoading(props: P & TabProps) {
    const { focused, fetchData, isFetching } = props;
    const [isAsked, setAsked] = useState(false); // an empty tab would say that there is nothing
    const fetch = useEffectEvent(() => {
      fetchData();
      setAsked(true);
    });
    useLayoutEffect(() => {
      if (focused) fetch();
    }, [focused]);
    return isFetching || !isAsked ? <JumpingDots /> : <Tab {...props} />;
  };
