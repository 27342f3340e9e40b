import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { ScrollViewWithAnimatedHeader } from './ScrollViewWithAnimatedHeader';

/** Until the first page is there. Nobody has to wait for it. */
export const OpeningWizard = () => (
  <ScrollViewWithAnimatedHeader>
    <JumpingDots />
  </ScrollViewWithAnimatedHeader>
);

type Props = {
  isAsking: boolean;
  onRetry: () => void;
  /** Without it the button leaves the wizard. */
  onBack?: () => void;
};

/** Stands where a page can't be used without what only the service knows. */
export const MissingTerms = ({ isAsking, onRetry, onBack }: Props) => (
  <ScrollViewWithAnimatedHeader onBackPress={onBack}>
    {isAsking ? <JumpingDots /> : <TryAgain onRetry={onRetry} />}
  </ScrollViewWithAnimatedHeader>
);
