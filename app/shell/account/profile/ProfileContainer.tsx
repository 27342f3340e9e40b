import { ScrollView } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useOnMount } from '@core/hooks/useOnMount';
import { listScreenStyles } from '@/components/lists/listStyles';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { Avatar } from '@/components/people/Avatar';
import { Header } from '@/components/screens/Header';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { ownProfile, ownReminder } from '@/store/hooks/account';
import { useFreshStoreData, useStoreData } from '@/store/hooks/server';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles } from '@/theme';
import type { ProfileParams } from '../routes';
import { PaymentReminders } from './PaymentReminders';
import { PersonalInformation } from './PersonalInformation';
import { Section } from './Section';

export function ProfileContainer({ navigation }: NativeStackScreenProps<ProfileParams, 'Profile'>) {
  const profile = useStoreData({ ...ownProfile, isFetching: profileSelector.isFetchingProfile });
  const reminder = useFreshStoreData(ownReminder);
  const details = useAppSelector(profileSelector.getProfileData);
  const unitName = useAppSelector(unitSelector.getUnitName);
  const isDemo = useAppSelector(authSelector.isDemoUser);
  useOnMount(() => {
    if (profile.hasFailed) profile.refetch(); // the side menu couldn't read it
  });
  return (
    <WhenLoaded answer={profile} failure="Your account could not be loaded.">
      {({ picture, user_metadata }) => (
        <ScrollView style={listScreenStyles.container} contentContainerStyle={styles.content}>
          <Avatar url={picture} />
          <Header primaryText={details.name} secondaryText={unitName} tertiaryText={user_metadata?.bio} />
          <Section title="Personal Information" answer={profile}>
            {() => (
              <PersonalInformation
                profileData={details}
                isDemo={isDemo}
                showLeaseDetails={() => navigation.navigate('LeaseDetails')}
              />
            )}
          </Section>
          <Section title="Payment Reminders" answer={reminder}>
            {(paymentReminder) => <PaymentReminders paymentReminder={paymentReminder} />}
          </Section>
        </ScrollView>
      )}
    </WhenLoaded>
  );
}

const styles = { content: { paddingBottom: 0.1 * appStyles.dimension.fullHeight } };
