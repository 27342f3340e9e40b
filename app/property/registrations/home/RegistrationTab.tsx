import { useEffect, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { List } from '@core/views/lists/List';
import { Line } from '@/components/cards/Line';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { appStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { registrationAction } from '../../state/actions';
import { registrationSelector } from '../../state/selectors';
import type { Kind } from '../kinds';
import { track } from '../track';
import { useOwner } from '../useOwner';
import { RegistrationRow } from './RegistrationRow';

/** The resident's registrations of one kind, read again at every return. */
export function RegistrationTab({ kind }: { kind: Kind }) {
  const { type } = kind;
  const dispatch = useAppDispatch();
  const owner = useOwner();
  const removed = useAppSelector(registrationSelector.getRemoved);
  const { data, isFetching, isRefetching, refetch } = useServerData(
    () => kind.list(owner),
    (error) => appMessages.failedToFetchRegistration(type, error),
  );

  const isFocused = useIsFocused();
  const wasAway = useRef(false);
  useEffect(() => {
    if (isFocused && wasAway.current) void refetch();
    wasAway.current = !isFocused;
  }, [isFocused, refetch]);

  if (isFetching || (isRefetching && !data)) return <JumpingDots />;
  if (!data) return <TryAgain message={`Your ${kind.plural} could not be loaded.`} onRetry={refetch} />;

  function open(registrationId: Id) {
    track(type, 'CARD_CLICKED');
    navigation.navigate('RegistrationDetails', { registrationId, registrationType: type });
  }
  function remove(id: Id) {
    track(type, 'DELETE_CLICKED');
    dispatch(registrationAction.deleteRegistration(type, id));
  }
  const rows = data.filter(({ id }) => !removed[`${type}/${id}`]);
  return (
    <List
      data={rows}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <RegistrationRow
          {...item}
          icon={kind.icon}
          onPress={() => open(item.id)}
          onDeletePress={() => remove(item.id)}
        />
      )}
      renderSeparator={() => <Line />}
      renderFooter={() => (rows.length > 0 ? <Line /> : null)}
      renderEmptyComponent={() => <EmptyBackgroundWithMessage message="No Registration Yet" />}
      contentContainerStyle={rows.length > 0 ? styles.rows : styles.empty}
      refreshing={isRefetching}
      onRefresh={refetch}
    />
  );
}

const styles = {
  rows: { paddingBottom: 0.25 * appStyles.dimension.fullWidth }, // the last one comes out from under the floating button
  empty: { flexGrow: 1 },
};
