import { ScrollView } from 'react-native';
import type { PaymentReminder } from '@core/api/types';
import { Avatar } from '@/components/people/Avatar';
import { Header } from '@/components/screens/Header';
import { listScreenStyles } from '@/components/lists/listStyles';
import { appStyles } from '@/theme';
import { Awaited } from './Awaited';
import { PaymentReminders } from './PaymentReminders';
import { PersonalInformation, type ProfileData } from './PersonalInformation';
import { SectionTitle } from './SectionTitle';

type Props = {
  picture: string | null;
  userBio: string;
  unitName: string;
  profileData: ProfileData;
  isDemo: boolean;
  paymentReminder: PaymentReminder;
  isReminderKnown: boolean;
  /** Given when it couldn't be fetched. */
  retryReminder?: () => void;
  isUpdatingReminder: boolean;
  updatePaymentReminder: (reminder: PaymentReminder) => void;
  showLeaseDetails: () => void;
};

export const Profile = ({ picture, userBio, unitName, profileData, isDemo, ...props }: Props) => (
  <ScrollView style={listScreenStyles.container} contentContainerStyle={styles.content}>
    <Avatar url={picture} />
    <Header primaryText={profileData.name} secondaryText={unitName} tertiaryText={userBio} />
    <SectionTitle>Personal Information</SectionTitle>
    <PersonalInformation
      profileData={profileData}
      isDemo={isDemo}
      showLeaseDetails={props.showLeaseDetails}
    />
    {props.isReminderKnown ? (
      <>
        <SectionTitle>Payment Reminders</SectionTitle>
        <PaymentReminders
          paymentReminder={props.paymentReminder}
          isUpdating={props.isUpdatingReminder}
          updatePaymentReminder={props.updatePaymentReminder}
        />
      </>
    ) : (
      <Awaited title="Payment Reminders" onRetry={props.retryReminder} />
    )}
  </ScrollView>
);

const styles = { content: { paddingBottom: 0.1 * appStyles.dimension.fullHeight } };
