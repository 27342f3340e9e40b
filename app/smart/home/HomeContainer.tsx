import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { Dashboard } from './Dashboard';
import { NotSupported } from './NotSupported';

export function HomeContainer() {
  const { tolva_smart, tolva_smart_allowed } = useAppSelector(setupSelector.getSettings);
  return tolva_smart_allowed && !tolva_smart ? <NotSupported /> : <Dashboard />;
}
