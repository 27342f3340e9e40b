import { useState } from 'react';
import type { Survey as ResidentSurvey } from '@core/api/types';
import { useAppSelector } from '@/store/hooks';
import { Survey } from './Survey';

type Props = {
  survey?: ResidentSurvey;
  /** How often another screen has come up. */
  screenChanges: number;
  onBannerChange: (isShown: boolean) => void;
};

/**
 * Asks the resident for his opinion when the property wants to know it. A survey that comes after the first drawing waits
 * for another screen or for his return to the app: nothing moves away under a thumb.
 */
export function SurveyContainer({ survey, screenChanges, onBannerChange }: Props) {
  const appState = useAppSelector((state) => state.appstate.state);
  const moment = `${screenChanges} ${appState}`;
  const [shown, setShown] = useState({ survey, moment });
  if (moment !== shown.moment) setShown({ survey, moment });
  return shown.survey && <Survey survey={shown.survey} onBannerChange={onBannerChange} />;
}
