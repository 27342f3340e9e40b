import { appStyles } from '@/theme';
import { onboardingLinks } from './routes';
import { ShellContainer } from '@/navigation/ShellContainer';
import { ShellModal } from '../ShellModal';
import { OnboardingNavigator } from './OnboardingNavigator';

export function OnboardingNavigatorContainer() {
  return (
    <>
      <ShellContainer table={onboardingLinks} isSignedIn={false}>
        <OnboardingNavigator />
      </ShellContainer>
      <ShellModal backdropColor={appStyles.color.primary} />
    </>
  );
}
