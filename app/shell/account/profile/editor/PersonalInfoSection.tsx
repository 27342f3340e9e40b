import { View } from 'react-native';
import { ReminderPhoneField, ReminderTextField } from './fields';
import { formStyles } from './formStyles';
import { SectionTitle } from '../SectionTitle';

export const PersonalInfoSection = () => (
  <>
    <SectionTitle>Personal Information</SectionTitle>
    <View style={formStyles.fields}>
      <ReminderTextField label="Bio" fieldName="bio" multiline />
      <ReminderTextField label="Login" fieldName="userLogin" autoComplete="username" />
      <ReminderTextField label="Email" fieldName="email" keyboardType="email-address" autoComplete="email" />
      <ReminderPhoneField label="Phone Number" fieldName="phoneNumber" />
    </View>
  </>
);
