import { lazyView } from '@core/views/loading/lazyView';
import { useAppSelector } from '@/store/hooks';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { OnDemand } from '../OnDemand';

const TermsSheet = lazyView(() => import('./TermsSheet'));

/** Asks for the consent to new terms; nothing else can be done before. */
export function TermsAndCondtions() {
  const isVisible = useAppSelector(termsAndConditionsSelector.getIsVisible);
  return <OnDemand when={isVisible}>{() => <TermsSheet isVisible={isVisible} />}</OnDemand>;
}
