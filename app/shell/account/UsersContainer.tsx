import { useLayoutEffect } from 'react';
import { JumpingDots } from '@/components/loading/JumpingDots';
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

  // Before the first drawing, which would show an empty list otherwise.
  useLayoutEffect(() => {
    if (unitId !== undefined) dispatch(usersAction.fetchUsers(unitId));
  }, [dispatch, unitId]);

  if (isFetching) return <JumpingDots />;
  return <ListScreen primaryText="Users" secondaryText={unitName} data={users} />;
}
