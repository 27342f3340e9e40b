import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { HeaderRight } from '@/components/HeaderRight';
import { titledHeader } from '../../headers/titledHeader';
import type { ProfileParams } from '../../navigation/params';
import { LeaseDetailsContainer } from './LeaseDetailsContainer';
import { ProfileContainer } from './ProfileContainer';

const Stack = createNativeStackNavigator<ProfileParams>();

/** The resident's own account. */
export default function ProfileNavigator() {
  return (
    <Stack.Navigator>
      <Stack.Screen
        name="Profile"
        component={ProfileContainer}
        options={({ navigation }) => ({
          ...titledHeader('My Account'),
          headerRight: () => <HeaderRight text="Edit" onPress={() => navigation.navigate('ProfileEditor')} />,
        })}
      />
      <Stack.Screen
        name="LeaseDetails"
        component={LeaseDetailsContainer}
        options={titledHeader('Lease Details')}
      />
    </Stack.Navigator>
  );
}
