import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { ScrollViewWithAnimatedHeader } from './ScrollViewWithAnimatedHeader';

/** Until the first page is there. Nobody has to wait for it. */
export const OpeningWizard = () => (
  <ScrollViewWithAnimatedHeader>
    <JumpingDots />
  </ScrollViewWithAnimatedHeader>
);

type Props = { isAsking: boolean; onRetry: () => void; onBack: () => void };

/** Covers a page that can't be used without fees. */
export const MissingTerms = ({ isAsking, onRetry, onBack }: Props) => (
  <ScrollViewWithAnimatedHeader onBackPress={onBack}>
    {isAsking ? <JumpingDots /> : <TryAgain onRetry={onRetry} />}
  </ScrollViewWithAnimatedHeader>
);
