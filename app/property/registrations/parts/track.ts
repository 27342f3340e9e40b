import { tracker } from '@core/services/tracker';
import type { RegistrationType } from '@/vocabulary/appConstants';

type Step = 'CLICKED' | `${'CARD' | 'ADD' | 'EDIT' | 'DELETE'}_CLICKED` | 'SUBMIT';

export const getEvent = (type: RegistrationType, step: Step) =>
  `REG_${type.toUpperCase() as Uppercase<RegistrationType>}_${step}` as const;

export const track = (type: RegistrationType, step: Step) => tracker.logEvent(getEvent(type, step));
