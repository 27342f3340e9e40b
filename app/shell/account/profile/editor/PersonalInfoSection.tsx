import { View } from 'react-native';
import { ProfilePhone, ProfileText } from './fields';
import { formStyles } from './formStyles';

export const PersonalInfoSection = () => (
  <View style={formStyles.fields}>
    <ProfileText label="Bio" name="bio" multiline autoCorrect />
    <ProfileText label="Login" name="userLogin" autoComplete="username" />
    <ProfileText label="Email" name="email" keyboardType="email-address" autoComplete="email" />
    <ProfilePhone label="Phone Number" name="phoneNumber" />
  </View>
);
