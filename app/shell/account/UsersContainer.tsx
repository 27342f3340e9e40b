import { useCallback, useLayoutEffect } from 'react';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { usersAction } from '@/store/users/actions';
import { usersSelector } from '@/store/users/selectors';
import { ListScreen } from './ListScreen';

/** Who lives in the resident's unit. */
export function UsersContainer() {
  const dispatch = useAppDispatch();
  const unitId = useAppSelector(authSelector.getUnitId);
  const unitName = useAppSelector(unitSelector.getUnitName);
  const users = useAppSelector(usersSelector.getUsersData);
  const isFetching = useAppSelector(usersSelector.isFetchingUsers);

  const hasFailed = useAppSelector(usersSelector.hasFailedToFetch);
  const fetchUsers = useCallback(() => {
    if (unitId !== undefined) dispatch(usersAction.fetchUsers(unitId));
  }, [dispatch, unitId]);

  useLayoutEffect(fetchUsers, [fetchUsers]); // in a layout effect, or the first frame would show an empty list

  if (isFetching) return <JumpingDots />;
  if (hasFailed)
    return <TryAgain message="The users of your unit could not be loaded." onRetry={fetchUsers} />;
  return <ListScreen primaryText="Users" secondaryText={unitName} data={users} />;
}
