import { lazyView } from '@core/views/loading/lazyView';
import { useAppSelector } from '@/store/hooks';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { OnDemand } from '../OnDemand';

const TermsSheet = lazyView(() => import('./TermsSheet'));

/** Asks for consent to new terms, and blocks the app until it is given. */
export function TermsAndCondtions() {
  const isVisible = useAppSelector(termsAndConditionsSelector.getIsVisible);
  return <OnDemand when={isVisible}>{() => <TermsSheet isVisible={isVisible} />}</OnDemand>;
}
