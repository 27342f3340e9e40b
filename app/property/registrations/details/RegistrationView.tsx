import { ScrollView, View } from 'react-native';
import { tracker } from '@core/services/tracker';
import { string } from '@core/utils/string';
import { EndSpace } from '@core/views/lists/EndSpace';
import { SolidButton } from '@/components/buttons/SolidButton';
import { CustomizedList } from '@/components/lists/CustomizedList';
import { listScreenStyles } from '@/components/lists/listStyles';
import { Avatar } from '@/components/people/Avatar';
import { Header } from '@/components/screens/Header';
import { appStyles } from '@/theme';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import type { Kind, Registration } from '../kinds';

type Props = {
  registration: Registration;
  kind: Kind;
  isDeleting: boolean;
  isResending: boolean;
  resend?: () => void;
  remove: () => void;
};

export function RegistrationView({ registration, kind, isDeleting, isResending, resend, remove }: Props) {
  const { image, primaryText, secondaryText, details } = registration;
  return (
    <ScrollView style={listScreenStyles.container}>
      <Avatar url={image} icon={kind.icon} />
      <Header primaryText={primaryText} secondaryText={secondaryText} />
      <CustomizedList data={details} />
      <View style={styles.buttons}>
        {resend && (
          <SolidButton
            text="Resend for Approval"
            backgroundColor={appStyles.theme.getPrimaryLight75()}
            isLoading={isResending}
            onPress={() => {
              tracker.logEvent(trackingEvents.REG_PET_RESEND_CLICKED);
              resend();
            }}
          />
        )}
        <SolidButton
          text={`Delete ${string.capitalizeFirstLetter(kind.type)}`}
          isLoading={isDeleting}
          onPress={remove}
        />
      </View>
      <EndSpace />
    </ScrollView>
  );
}

const { space } = appStyles;
const styles = { buttons: { alignItems: 'center', gap: space.m, paddingVertical: space.xl } } as const;
