import type { Survey } from '@core/api/types';
import { appStyles } from '@/theme';
import { ShellModal } from '../ShellModal';
import { MainNavigatorContainer } from './MainNavigatorContainer';

export { loadFirstTab } from './firstTab';

/** The signed-in shell in the property's colours. */
export default function ThemedMainNavigatorContainer({ survey }: { survey?: Survey }) {
  return (
    <>
      <MainNavigatorContainer survey={survey} />
      <ShellModal backdropColor={appStyles.theme.getPrimary()} />
    </>
  );
}
