import { useEffect, useState } from 'react';
import type { Survey as ResidentSurvey } from '@core/api/types';
import { onTyping } from '@core/platform/typing';
import { useAppSelector } from '@/store/hooks';
import { Survey } from './Survey';

type Props = {
  survey?: ResidentSurvey;
  /** Counts screen changes. */
  screenChanges: number;
  onBannerChange: (isShown: boolean) => void;
};

/**
 * Shows the property's survey. One that arrives after the first frame waits for the next screen change or return to the
 * app: its banner would push away what the resident is about to press. The banner disappears when they start to type,
 * and comes back with the next screen.
 */
export function SurveyContainer({ survey, screenChanges, onBannerChange }: Props) {
  const appState = useAppSelector((state) => state.appstate.state);
  const moment = `${screenChanges} ${appState}`;
  const [shown, setShown] = useState({ survey, moment });
  if (moment !== shown.moment) setShown({ survey, moment });
  const [typedOn, setTypedOn] = useState<number>();
  useEffect(() => onTyping(() => setTypedOn(screenChanges)), [screenChanges]);
  return (
    shown.survey && (
      <Survey survey={shown.survey} isTyping={typedOn === screenChanges} onBannerChange={onBannerChange} />
    )
  );
}
