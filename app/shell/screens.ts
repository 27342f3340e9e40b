import type { ScreensBelow } from '@/navigation/routes';
import type { MainParams } from './main/routes';
import type { OnboardingParams } from './onboarding/routes';

type Screens = ScreensBelow<MainParams & OnboardingParams>;

declare global {
  namespace ReactNavigation {
    /** Every screen of the app by its name: `navigation.navigate('Documents')`. */
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the kit has an interface here
    interface RootParamList extends Screens {}
  }
}
