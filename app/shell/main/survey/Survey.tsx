import { useState } from 'react';
import type { Survey as ResidentSurvey } from '@core/api/types';
import { lazyView } from '@core/views/loading/lazyView';
import { OnDemand } from '../../OnDemand';
import { Banner } from './Banner';
import { useDismissSurvey, useSubmitSurvey } from './surveys';

const SurveySheet = lazyView(() => import('./SurveySheet'));

type Props = { survey: ResidentSurvey; isTyping: boolean; onBannerChange: (isShown: boolean) => void };

/** A banner, then a sheet with the questions, then nothing until the app is started again. */
export function Survey({ survey: { id, type }, isTyping, onBannerChange }: Props) {
  const dismissSurvey = useDismissSurvey();
  const submitSurvey = useSubmitSurvey();
  const [stage, setStage] = useState<'banner' | 'sheet' | 'finished'>('banner');

  function dismiss() {
    setStage('finished');
    void dismissSurvey(id);
  }
  function submit(rating: number, feedback: string) {
    setStage('finished');
    void submitSurvey(id, rating, feedback);
  }
  return (
    <>
      {stage === 'banner' && !isTyping && (
        <Banner onChange={onBannerChange} onPress={() => setStage('sheet')} onDismiss={dismiss} />
      )}
      <OnDemand when={stage === 'sheet'}>
        {() => (
          <SurveySheet
            isVisible={stage === 'sheet'}
            question={type?.message ?? ''}
            onDismiss={dismiss}
            onSubmit={submit}
          />
        )}
      </OnDemand>
    </>
  );
}
