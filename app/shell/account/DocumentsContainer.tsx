import { api } from '@core/api';
import { browser } from '@core/services/browser';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { ListScreen } from './ListScreen';

/** The property's papers; they open in the browser. */
export default function DocumentsContainer() {
  const unitID = useAppSelector(authSelector.getUnitId);
  const propertyName = useAppSelector(unitSelector.getPropertyName);
  const documents = useServerData(
    () => api.getDocuments(unitID),
    () => 'Failed to retrieve documents',
  );
  const { data, error, isFetching, isRefetching, refetch } = documents;

  if (isFetching || (isRefetching && !data)) return <JumpingDots />;
  if (error && !data) return <TryAgain message="The documents could not be loaded." onRetry={refetch} />;
  const rows = Object.entries(data ?? {}).map(([text, url]) => ({ text, onPress: () => browser.open(url) }));
  if (rows.length === 0)
    return (
      <EmptyBackgroundWithMessage message="There are currently no documents or policies uploaded for your property. Have a great day!" />
    );
  return <ListScreen primaryText={propertyName} secondaryText="Property Policies" data={rows} />;
}
