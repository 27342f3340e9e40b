import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { usersAction } from '@/store/users/actions';
import { usersSelector } from '@/store/users/selectors';
import { ListScreen } from './ListScreen';

const { getUsersData, hasFailedToFetch, isFetchingUsers } = usersSelector;

/** Who lives in the resident's unit. */
export function UsersContainer() {
  const unitId = useAppSelector(authSelector.getUnitId) ?? -1;
  const unitName = useAppSelector(unitSelector.getUnitName);
  const users = useFreshStoreData(
    {
      get(state) {
        const rows = getUsersData(state); // only empty before it was read, since the resident is in it
        return rows.length > 0 || !hasFailedToFetch(state) ? rows : undefined;
      },
      isFetching: isFetchingUsers,
      hasFailed: hasFailedToFetch,
      fetch: () => usersAction.fetchUsers(unitId),
    },
    { id: unitId },
  );
  return (
    <WhenLoaded answer={users} failure="The users in your unit could not be loaded.">
      {(rows) => <ListScreen primaryText="Users" secondaryText={unitName} data={rows} />}
    </WhenLoaded>
  );
}
