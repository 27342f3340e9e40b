import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Id } from '@core/api/types';
import { TextSwitch } from '@/components/buttons/TextSwitch';
import { AutogrowTextInput } from '@/components/fields/AutogrowTextInput';
import { DropDown } from '@/components/fields/DropDown';
import { labelStyles } from '@/components/fields/TextInputWithLabel';
import { useAppDispatch } from '@/store/hooks';
import { appStyles } from '@/theme';
import { handInAction } from '../state/handIn/actions';
import type { ChecklistRoom } from '../state/rooms/readRooms';
import { FollowUpScreen } from './FollowUpScreen';

type Props = { checklistId: Id; rooms: readonly ChecklistRoom[] };

type Answer = 'Yes' | 'No';
const answers: readonly Answer[] = ['Yes', 'No'];

/** Fixed questions for properties without a work-order system. */
export function StandaloneForm({ checklistId, rooms }: Props) {
  const dispatch = useAppDispatch();
  const [appointmentRequired, setAppointmentRequired] = useState<Answer>('No');
  const [access, setAccess] = useState<string>();
  const [pets, setPets] = useState<string>();

  function finish() {
    const answer = {
      residentChecklistId: checklistId,
      appointmentRequired,
      permissionsToEnter: yesOrNo(access),
      hasPets: yesOrNo(pets),
      accessInstructions: access ?? '',
      petNotes: pets ?? '',
    };
    dispatch(handInAction.answerFollowUp(checklistId, [answer]));
  }
  return (
    <FollowUpScreen rooms={rooms} onFinish={finish}>
      <DropDown
        title="Appointment Required"
        options={answers}
        value={appointmentRequired}
        onSelect={setAppointmentRequired}
      />
      <Details
        title="Permissions to Enter"
        label="Add access instructions"
        value={access}
        onChange={setAccess}
      />
      <Details title="Pets" label="Add pet details" value={pets} onChange={setPets} />
    </FollowUpScreen>
  );
}

const yesOrNo = (details: string | undefined): Answer => (details === undefined ? 'No' : 'Yes');

type DetailsProps = {
  title: string;
  label: string;
  /** `undefined` while the switch is off. */
  value: string | undefined;
  onChange: (value: string | undefined) => void;
};

/** A switch with a text field that is shown while it is on. */
const Details = ({ title, label, value, onChange }: DetailsProps) => {
  const isOn = value !== undefined;
  return (
    <View style={styles.details}>
      <View style={styles.row}>
        <Text style={labelStyles.label}>{title}</Text>
        <TextSwitch
          narrow
          text={yesOrNo(value)}
          accessibilityLabel={title}
          value={isOn}
          onPress={() => onChange(isOn ? undefined : '')}
        />
      </View>
      {isOn && (
        <AutogrowTextInput
          multiline
          label={label}
          value={value}
          onChangeText={onChange}
          style={styles.field}
        />
      )}
    </View>
  );
};

const { space } = appStyles;
const styles = {
  details: { gap: space.m },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  field: { width: '100%' },
} as const;
