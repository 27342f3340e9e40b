import { lazy, Suspense } from 'react';
import { useGetSurveys } from './surveys';

const Survey = lazy(() => import('./Survey'));

/** Asks the resident for his opinion when the property wants to know it. */
export function SurveyContainer({ onBannerChange }: { onBannerChange: (isShown: boolean) => void }) {
  const [survey] = useGetSurveys() ?? [];
  if (!survey) return null;
  return (
    <Suspense fallback={null}>
      <Survey survey={survey} onBannerChange={onBannerChange} />
    </Suspense>
  );
}
