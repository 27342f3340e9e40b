import { lazyView } from '@core/views/loading/lazyView';
import { useGetSurveys } from './surveys';

const Survey = lazyView(() => import('./Survey'));

/** Asks the resident for his opinion when the property wants to know it. */
export function SurveyContainer({ onBannerChange }: { onBannerChange: (isShown: boolean) => void }) {
  const [survey] = useGetSurveys() ?? [];
  if (!survey) return null;
  return <Survey survey={survey} onBannerChange={onBannerChange} />;
}
