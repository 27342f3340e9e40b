import { useState } from 'react';
import type { Id } from '@core/api/types';
import { string } from '@core/utils/string';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { addDeviceAction } from '../state/addDevice/actions';
import { addDeviceSelector } from '../state/addDevice/selectors';
import { Page } from './Page';

/** Proposes the default name of the chosen kind of device. */
export function NameDevice({ profileId }: { profileId: Id }) {
  const proposal = useAppSelector((state) => addDeviceSelector.getDeviceDefaultName(state, profileId));
  return <NameForm key={proposal} proposal={proposal} />;
}

function NameForm({ proposal }: { proposal: string }) {
  const dispatch = useAppDispatch();
  const [name, setName] = useState(proposal);
  return (
    <KeyboardAvoidingView style={styles.clear}>
      <Page
        headerText="Name the Device"
        buttons={[
          {
            buttonText: 'Submit',
            disabled: string.isEmptyOrSpaces(name),
            onPress: () => dispatch(addDeviceAction.submitName(name)),
          },
        ]}
      >
        <TextInputWithBorder
          aria-label="Name"
          placeholder="name"
          value={name}
          onChangeText={setName}
          style={styles.field}
        />
      </Page>
    </KeyboardAvoidingView>
  );
}

const styles = {
  clear: { backgroundColor: 'transparent' },
  field: { width: 0.8 * appStyles.dimension.fullWidth },
} as const;
