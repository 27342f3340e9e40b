import { Text, View } from 'react-native';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { CheckBox } from '@/components/fields/CheckBox';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  isVisible: boolean;
  remindersEnabled: boolean;
  onStatusChange: (remindersEnabled: boolean) => void;
  onDismiss: () => void;
};

const choices = [
  { title: 'Sending', value: true },
  { title: 'Not Sending', value: false },
];

export const ReminderStatus = ({ isVisible, remindersEnabled, onStatusChange, onDismiss }: Props) => (
  <BottomSheet isVisible={isVisible} onBackdropPress={onDismiss}>
    <Text role="heading" style={styles.title}>
      Sending Status
    </Text>
    <Text style={styles.text}>
      This setting will determine whether the reminder will be sent to you according to the preferences you
      chose when it was initially set up.
    </Text>
    <View role="radiogroup" style={styles.choices}>
      {choices.map(({ title, value }) => (
        <CheckBox
          key={title}
          title={title}
          checked={remindersEnabled === value}
          onPress={() => onStatusChange(value)}
        />
      ))}
    </View>
  </BottomSheet>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  title: text.sectionTitle,
  text: {
    ...text.small,
    marginTop: space.s,
  },
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl, marginTop: space.m },
});
