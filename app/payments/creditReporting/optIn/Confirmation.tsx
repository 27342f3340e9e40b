import { ScrollView, Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import { formatDateMDYYYY } from '../../rules/dates';
import type { OptInFormValues } from './values';

function getRows(values: OptInFormValues) {
  const { address, address2, city, state, postalCode } = values;
  return [
    { name: 'Name', value: `${values.firstName} ${values.lastName}` },
    { name: 'Birthdate', value: formatDateMDYYYY(values.birthDate) },
    { name: 'Email', value: values.email },
    { name: 'SSN', value: `•••••${values.socialSecurityNumber.slice(-4)}` },
    {
      name: 'End Date',
      value: values.leaseMonthToMonth
        ? 'indefinite (month to month lease)'
        : formatDateMDYYYY(values.leaseEndDate),
    },
    { name: 'Address', value: [address, address2, city, state, postalCode].filter(Boolean).join(', ') },
  ];
}

type Props = { values: OptInFormValues; isVisible: boolean; onEdit: () => void; onContinue: () => void };

/** Shows the entries once more: they can't be changed afterwards. */
export const Confirmation = ({ values, isVisible, onEdit, onContinue }: Props) => (
  <BottomSheetWithButtons
    isVisible={isVisible}
    onBackdropPress={onEdit}
    propagateSwipe
    buttons={[
      { text: 'Edit', type: 'outlined', onPress: onEdit },
      { text: 'Continue', onPress: onContinue },
    ]}
    renderContent={() => (
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <Icon
          name="checkmark-done-circle"
          size={48}
          color={appStyles.theme.getAccent()}
          style={styles.icon}
        />
        <Text role="heading" style={styles.title}>
          Please double check your entries to ensure the information you wish to submit is correct.
        </Text>
        <Text style={styles.text}>
          You will not be able to go back and edit this information after this point.
        </Text>
        <View style={styles.rows}>
          {getRows(values).map(({ name, value }) => (
            <View key={name} style={styles.row}>
              <Text style={styles.name}>{name}</Text>
              <Text style={styles.value}>{value}</Text>
            </View>
          ))}
        </View>
      </ScrollView>
    )}
  />
);

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: { paddingTop: space.xl, gap: space.m },
  icon: { alignSelf: 'center' },
  title: { ...text.label, paddingHorizontal: space.l, textAlign: 'center' },
  text: { ...text.small, paddingHorizontal: space.l, textAlign: 'center' },
  rows: { padding: space.l, gap: space.s, backgroundColor: theme.accentLight15 },
  row: { flexDirection: 'row', gap: space.m },
  name: { ...text.small, width: 76 * appStyles.fontScale, textAlign: 'right' },
  value: { ...text.small, ...text.strong, flex: 1 },
});
