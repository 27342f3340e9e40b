import type { Id } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { DropDown } from '@/components/fields/DropDown';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { addDeviceAction } from '../state/addDevice/actions';
import { addDeviceSelector } from '../state/addDevice/selectors';
import { Page } from './Page';

type Props = { goNext: () => void; goBack: () => void; selectedId: Id; onSelect: (id: Id) => void };

/** "Continue" starts the hub's search. */
export function ChooseDevice({ goNext, goBack, selectedId, onSelect }: Props) {
  const dispatch = useAppDispatch();
  const profiles = useAppSelector(addDeviceSelector.getDeviceProfileData);
  const isFetching = useAppSelector(addDeviceSelector.isFetchingDeviceProfiles);
  const hasFailed = useAppSelector(addDeviceSelector.haveDeviceProfilesFailed);
  if (isFetching) return <JumpingDots />;
  const chosen = profiles.find(({ id }) => sameId(id, selectedId));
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
      {hasFailed && profiles.length === 0 ? (
        <TryAgain
          message="The devices could not be loaded."
          onRetry={() => dispatch(addDeviceAction.fetchDeviceProfiles())}
        />
      ) : (
        <DropDown
          defaultText="Select one"
          value={chosen?.name ?? ''}
          options={profiles}
          onSelect={({ id }) => onSelect(id)}
          style={styles.field}
        />
      )}
    </Page>
  );
}

const styles = { field: { width: 0.8 * appStyles.dimension.fullWidth } };
