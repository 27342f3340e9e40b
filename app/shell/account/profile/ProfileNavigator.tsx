import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { HeaderRight } from '@/components/screens/HeaderRight';
import { getCommonHeaderOptions, titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import type { ProfileParams } from '../routes';
import { screenLayout } from '@/navigation/screenLayout';
import { LeaseDetailsContainer } from './LeaseDetailsContainer';
import { ProfileContainer } from './ProfileContainer';

const ProfileEditorContainer = lazyScreen(() => import('./editor/ProfileEditorContainer'));

const Stack = createNativeStackNavigator<ProfileParams>();

/** The resident's own account. */
export default function ProfileNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen
        name="Profile"
        component={ProfileContainer}
        options={({ navigation }) => ({
          ...titledHeader('My Account'),
          headerRight: () => <HeaderRight text="Edit" onPress={() => navigation.navigate('ProfileEditor')} />,
        })}
      />
      <Stack.Screen
        name="ProfileEditor"
        component={ProfileEditorContainer}
        options={{
          ...getCommonHeaderOptions(),
          headerTitle: () => null,
          headerLeft: () => <HeaderBackButton hasText />,
        }}
      />
      <Stack.Screen
        name="LeaseDetails"
        component={LeaseDetailsContainer}
        options={titledHeader('Lease Details')}
      />
    </Stack.Navigator>
  );
}
