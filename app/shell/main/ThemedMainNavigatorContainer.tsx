import { appStyles, useTheme } from '@/theme';
import { ShellOverlays } from '../ShellOverlays';
import { MainNavigatorContainer } from './MainNavigatorContainer';

/** The signed-in shell in the look of the property. */
export default function ThemedMainNavigatorContainer() {
  useTheme();
  return (
    <>
      <MainNavigatorContainer />
      <ShellOverlays backdropColor={appStyles.theme.getPrimary()} />
    </>
  );
}
