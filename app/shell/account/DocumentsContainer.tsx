import { api } from '@core/api';
import { browser } from '@core/services/browser';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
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
  return (
    <WhenLoaded answer={documents} failure="The documents could not be loaded.">
      {(data) => {
        const rows = Object.entries(data ?? {}).map(([text, url]) => ({
          text,
          onPress: () => browser.open(url),
        }));
        return rows.length > 0 ? (
          <ListScreen primaryText={propertyName} secondaryText="Property Policies" data={rows} />
        ) : (
          <EmptyBackgroundWithMessage message="There are currently no documents or policies uploaded for your property. Have a great day!" />
        );
      }}
    </WhenLoaded>
  );
}
