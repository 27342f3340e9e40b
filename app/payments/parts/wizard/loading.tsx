import { WhenLoaded } from '@/components/loading/WhenLoaded';
import type { ServerData } from '@/store/hooks/server';
import { ScrollViewWithAnimatedHeader } from '../ScrollViewWithAnimatedHeader';
import { WizardFrame } from './WizardFrame';

type Props = {
  answer: Omit<ServerData<never>, 'data'>;
  /** Defaults to leaving the wizard. */
  onBack?: () => void;
};

/** Shown instead of a page while its data are missing. "Back" still works. */
export const MissingTerms = ({ answer, onBack }: Props) => (
  <ScrollViewWithAnimatedHeader onBackPress={onBack} contentStyle={toTheEdges}>
    <WhenLoaded answer={answer} failure="This page could not be loaded.">
      {() => null}
    </WhenLoaded>
  </ScrollViewWithAnimatedHeader>
);

const toTheEdges = { paddingTop: 0, paddingHorizontal: 0, paddingBottom: 0 };

/** Shown until the wizard's first page can open. */
export const OpeningWizard = (props: Props) => (
  <WizardFrame>
    <MissingTerms {...props} />
  </WizardFrame>
);
