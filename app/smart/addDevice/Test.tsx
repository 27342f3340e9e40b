import type { Id } from '@core/api/types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { addDeviceAction } from '../state/addDevice/actions';
import { addDeviceSelector } from '../state/addDevice/selectors';
import { Instructions } from './Instructions';
import { Page } from './Page';

type Props = { goNext: () => void; profileId: Id };

/** Lets the resident check that the hub has found the right device. */
export function RunTest({ goNext, profileId }: Props) {
  const dispatch = useAppDispatch();
  const data = useAppSelector((state) => addDeviceSelector.getDeviceTestInstructionsBefore(state, profileId));
  function run() {
    dispatch(addDeviceAction.runTest(profileId));
    goNext();
  }
  return (
    <Page
      headerText="Let's Run a Test"
      description="This will confirm if the device found by the hub is the same device you want to connect."
      buttons={[{ buttonText: 'Run Test', onPress: run }]}
    >
      <Instructions data={data} />
    </Page>
  );
}

export function TestConfirmation({ goNext, goBack, profileId }: Props & { goBack: () => void }) {
  const question = useAppSelector((state) =>
    addDeviceSelector.getDeviceTestInstructionsAfter(state, profileId),
  );
  return (
    <Page
      headerText={question}
      description="Not sure? Run the test again"
      buttons={[
        { buttonText: 'Test Again', buttonColor: appStyles.theme.getPrimaryLight75(), onPress: goBack },
        { buttonText: 'Yes', onPress: goNext },
      ]}
    />
  );
}
