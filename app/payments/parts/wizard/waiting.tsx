import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { ScrollViewWithAnimatedHeader } from '../ScrollViewWithAnimatedHeader';
import { WizardFrame } from './WizardFrame';

/** Until the first page is there. Nobody has to wait for it. With `onRetry` it didn't come. */
export const OpeningWizard = ({ onRetry }: { onRetry?: () => void }) => (
  <WizardFrame>
    <ScrollViewWithAnimatedHeader>
      {onRetry ? <TryAgain onRetry={onRetry} /> : <JumpingDots />}
    </ScrollViewWithAnimatedHeader>
  </WizardFrame>
);

type Props = { isAsking: boolean; onRetry: () => void; onBack: () => void };

/** Covers a page that can't be used without fees. */
export const MissingTerms = ({ isAsking, onRetry, onBack }: Props) => (
  <ScrollViewWithAnimatedHeader onBackPress={onBack}>
    {isAsking ? <JumpingDots /> : <TryAgain onRetry={onRetry} />}
  </ScrollViewWithAnimatedHeader>
);
