import { useState } from 'react';
import type { Survey as ResidentSurvey } from '@core/api/types';
import { lazyView } from '@core/views/loading/lazyView';
import { useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { OnDemand } from '../../OnDemand';
import { Banner } from './Banner';
import { dismissSurvey, submitSurvey } from './surveys';

const SurveySheet = lazyView(() => import('./SurveySheet'));

type Props = { survey: ResidentSurvey; isTyping: boolean; onBannerChange: (isShown: boolean) => void };

/** A banner, then a sheet with the questions, then nothing until the app is started again. */
export function Survey({ survey: { id, type }, isTyping, onBannerChange }: Props) {
  const { run } = useAppStore();
  const [stage, setStage] = useState<'banner' | 'sheet' | 'finished'>('banner');
  const [submit, isSubmitting] = useServerAction(
    (rating: number, feedback: string) => run(submitSurvey, id, rating, feedback),
    { onDone: (isDone) => isDone && setStage('finished') }, // after a failure the sheet and its text stay
  );

  function dismiss() {
    setStage('finished');
    void run(dismissSurvey, id);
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
            isSubmitting={isSubmitting}
          />
        )}
      </OnDemand>
    </>
  );
}
