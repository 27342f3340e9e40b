import type { ReactNode } from 'react';
import type { Facility } from '@core/api/types';
import { ComingSoon } from '@/navigation/ComingSoon';

type Props = {
  amenity: Facility;
  showBottomSheetOnLoad?: boolean;
  /** Shows a button below the whole screen, or none. */
  setBottomComponent: (element?: ReactNode) => void;
};

export const AmenitySchedule = (_: Props) => <ComingSoon />;
