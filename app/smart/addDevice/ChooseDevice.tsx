import type { Id } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { DropDown } from '@/components/fields/DropDown';
import { useAppDispatch } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { appStyles } from '@/theme';
import { addDeviceAction } from '../state/addDevice/actions';
import { addDeviceSelector } from '../state/addDevice/selectors';
import { Page } from './Page';

type Props = { goNext: () => void; goBack: () => void; selectedId: Id; onSelect: (id: Id) => void };

/** "Continue" starts the hub's search. */
export function ChooseDevice({ goNext, goBack, selectedId, onSelect }: Props) {
  const dispatch = useAppDispatch();
  const profiles = useFreshStoreData({
    get: addDeviceSelector.getDeviceProfileData,
    hasFailed: addDeviceSelector.haveDeviceProfilesFailed,
    fetch: addDeviceAction.fetchDeviceProfiles,
  });
  const options = profiles.data ?? [];
  const chosen = options.find(({ id }) => sameId(id, selectedId));
  function connect() {
    dispatch(addDeviceAction.connectDevice());
    goNext();
  }
  return (
    <Page
      onBack={goBack}
      headerText="What device would you like to connect?"
      buttons={[{ buttonText: 'Continue', disabled: !chosen, onPress: connect }]}
    >
      <DropDown
        defaultText="Select one"
        value={chosen?.name ?? ''}
        source={profiles}
        options={options}
        onSelect={({ id }) => onSelect(id)}
        style={styles.field}
      />
    </Page>
  );
}

const styles = { field: { width: 0.8 * appStyles.dimension.fullWidth } };
