import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { ScrollViewWithAnimatedHeader } from '../ScrollViewWithAnimatedHeader';
import { WizardFrame } from './WizardFrame';

/** Shown until the first page is loaded; "back" works meanwhile. `onRetry` is for when loading has failed. */
export const OpeningWizard = ({ onRetry }: { onRetry?: () => void }) => (
  <WizardFrame>
    <ScrollViewWithAnimatedHeader>
      {onRetry ? <TryAgain onRetry={onRetry} /> : <JumpingDots />}
    </ScrollViewWithAnimatedHeader>
  </WizardFrame>
);

type Props = { isAsking: boolean; onRetry: () => void; onBack: () => void };

/** Covers a page while its fees are missing. */
export const MissingTerms = ({ isAsking, onRetry, onBack }: Props) => (
  <ScrollViewWithAnimatedHeader onBackPress={onBack}>
    {isAsking ? <JumpingDots /> : <TryAgain onRetry={onRetry} />}
  </ScrollViewWithAnimatedHeader>
);
