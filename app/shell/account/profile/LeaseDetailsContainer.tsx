import { useAppSelector } from '@/store/hooks';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { ListScreen } from '../ListScreen';

export const LeaseDetailsContainer = () => (
  <ListScreen
    primaryText={useAppSelector(unitSelector.getPropertyName)}
    secondaryText={useAppSelector(unitSelector.getUnitName)}
    data={useAppSelector(profileSelector.getLeaseData)}
  />
);
