import { useIsFocused } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { List } from '@core/views/lists/List';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { roomForActionButton } from '@/components/buttons/ActionButton';
import { Line } from '@/components/cards/Line';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import { deleteRegistration } from '../../state/registrationWorkers';
import { registrationSelector } from '../../state/selectors';
import type { Kind, Owner, Registration } from '../kinds';
import { track } from '../parts/track';
import { useOwner } from '../parts/useOwner';
import { RegistrationRow } from './RegistrationRow';

/** Reloads on every return to the screen, and when a request ends after its form was left. */
export function RegistrationTab({ kind }: { kind: Kind }) {
  const owner = useOwner();
  const saved = useAppSelector(registrationSelector.countSaved);
  const registrations = useServerData(
    () => kind.list(owner),
    (error) => appMessages.failedToFetchRegistration(kind.type, error),
    useIsFocused() ? saved : undefined,
  );
  const { isRefetching, refetch } = registrations;

  return (
    <WhenLoaded answer={registrations} failure={`Your ${kind.plural} could not be loaded.`}>
      {(data) => <Rows kind={kind} owner={owner} data={data} refreshing={isRefetching} onRefresh={refetch} />}
    </WhenLoaded>
  );
}

type RowsProps = {
  kind: Kind;
  owner: Owner;
  data: readonly Registration[];
  refreshing: boolean;
  onRefresh: () => void;
};

function Rows({ kind, owner, data, ...refresh }: RowsProps) {
  const { type, icon } = kind;
  const { run } = useAppStore();
  const hidden = useAppSelector(registrationSelector.getHidden);
  const rows = data.filter(({ id }) => !hidden.includes(`${type}/${id}`));

  function open(registrationId: Id) {
    track(type, 'CARD_CLICKED');
    navigation.navigate('RegistrationDetails', { registrationId, registrationType: type });
  }
  function remove(id: Id) {
    track(type, 'DELETE_CLICKED');
    void run(deleteRegistration, kind, owner, id);
  }
  return (
    <>
      <List
        {...refresh}
        reachesEdge
        data={rows}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <RegistrationRow
            {...item}
            icon={icon}
            onPress={() => open(item.id)}
            onDeletePress={() => remove(item.id)}
          />
        )}
        renderSeparator={() => <Line />}
        renderFooter={() => (rows.length > 0 ? <Line /> : null)}
        renderEmptyComponent={() => <EmptyBackgroundWithMessage message="No Registration Yet" />}
        contentContainerStyle={rows.length > 0 ? roomForActionButton : styles.empty}
      />
      <TapGuard key={rows.length} />
    </>
  );
}

const styles = { empty: { flexGrow: 1 } };
