import React from 'react';
import { OverlayLoading } from '@core/views/overlays/OverlayLoading';
import { useAppSelector } from '@/store/hooks';
import { getOverlayText, isOverlayLoadingShown } from '@/store/loading/selectors';

type Props = Omit<React.ComponentProps<typeof OverlayLoading>, 'isActivated' | 'text'>;

/** Covers the app between `showOverlayLoading` and `hideOverlayLoading`. */
export const OverlayLoadingContainer = (props: Props) => (
  <OverlayLoading
    {...props}
    isActivated={useAppSelector(isOverlayLoadingShown)}
    text={useAppSelector(getOverlayText)}
  />
);
