import { api } from '@core/api';
import { useFetch } from '@core/hooks/useFetch';
import { browser } from '@core/services/browser';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { unitSelector } from '@/store/unit/selectors';
import { ListScreen } from './ListScreen';

/** The property's papers; they open in the browser. */
export default function DocumentsContainer() {
  const dispatch = useAppDispatch();
  const unitID = useAppSelector(authSelector.getUnitId);
  const propertyName = useAppSelector(unitSelector.getPropertyName);
  const { data, isFetching } = useFetch({
    promiseFn: () => api.getDocuments(unitID),
    onReject: () => void dispatch(messageAction.showMessage('Failed to retrieve documents')),
  });

  if (isFetching) return <JumpingDots />;
  const rows = Object.entries(data ?? {}).map(([text, url]) => ({ text, onPress: () => browser.open(url) }));
  if (rows.length === 0)
    return (
      <EmptyBackgroundWithMessage message="There are currently no documents or policies uploaded for your property. Have a great day!" />
    );
  return <ListScreen primaryText={propertyName} secondaryText="Property Policies" data={rows} />;
}
