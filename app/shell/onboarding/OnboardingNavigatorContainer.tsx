import { appStyles } from '@/theme';
import { onboardingLinks } from './routes';
import { ShellContainer } from '@/navigation/ShellContainer';
import { ShellOverlays } from '../ShellOverlays';
import { OnboardingNavigator } from './OnboardingNavigator';

export default function OnboardingNavigatorContainer() {
  return (
    <>
      <ShellContainer table={onboardingLinks} isSignedIn={false}>
        <OnboardingNavigator />
      </ShellContainer>
      <ShellOverlays backdropColor={appStyles.color.primary} />
    </>
  );
}
