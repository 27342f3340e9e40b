import { appStyles } from '@/theme';
import { onboardingLinks } from '@/navigation/links';
import { ShellContainer } from '@/navigation/ShellContainer';
import { ShellOverlays } from '../ShellOverlays';
import { OnboardingNavigator } from './OnboardingNavigator';

export default function OnboardingNavigatorContainer() {
  return (
    <>
      <ShellContainer links={onboardingLinks}>
        <OnboardingNavigator />
      </ShellContainer>
      <ShellOverlays backdropColor={appStyles.color.primary} />
    </>
  );
}
