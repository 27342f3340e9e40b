import { useRef } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { CustomizedList } from '@/components/lists/CustomizedList';
import { customizedListItemTypes, type ListItemRecord } from '@/components/lists/CustomizedListItem';
import type { profileSelector } from '@/store/profile/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { detailRow } from './detailRow';

export type ProfileData = ReturnType<typeof profileSelector.getProfileData>;

type Props = { profileData: ProfileData; isDemo: boolean; showLeaseDetails: () => void };

export const PersonalInformation = ({ profileData, isDemo, showLeaseDetails }: Props) => (
  <CustomizedList
    data={[
      ...(isDemo ? getDemoRows(profileData) : getRows(profileData)),
      ...(profileData.moveInDate && profileData.moveOutDate
        ? [{ ...detailRow('View Lease Details', <Icon name="chevron-forward" />), onPress: showLeaseDetails }]
        : []),
    ]}
  />
);

const getRows = ({ login, email, phone }: ProfileData): ListItemRecord[] => [
  detailRow(
    <LabelWithHelp label="Login" help="This is the name/email you use to sign in to your account" />,
    login,
  ),
  detailRow(<LabelWithHelp label="Email" help="This is the email we will use to contact you" />, email),
  detailRow('Phone', phone),
];

const getDemoRows = ({ login, email, phone = '' }: ProfileData): ListItemRecord[] => [
  { text: `Login: ${login}` },
  { text: `Email: ${email}` },
  { text: `Phone: ${phone}` },
  { text: 'Vehice: Blue Larkfield Meadow' },
  {
    type: customizedListItemTypes.MULTI_LINE,
    description: 'Emergency Contact:\nRobin Example (Sister)\n(555) 010-0199',
  },
];

function LabelWithHelp({ label, help }: { label: string; help: string }) {
  const sheet = useRef<SheetHandle>(null);
  return (
    <View style={styles.label}>
      <Text style={styles.text}>{label}</Text>
      <Touchable
        accessibilityLabel={`About ${label}`}
        hitSlop={appStyles.size.hitSlop}
        onPress={() => sheet.current?.show()}
      >
        <Icon name="help-circle-outline" size={20} color={appStyles.theme.getText2()} />
      </Touchable>
      <BottomSheetWithButtons
        ref={sheet}
        titleText={help}
        buttons={[{ text: 'Got it!', onPress: () => sheet.current?.hide() }]}
      />
    </View>
  );
}

const styles = createThemedStyles({
  label: { flexDirection: 'row', alignItems: 'center', gap: appStyles.space.s },
  text: appStyles.text.rowTitle,
});
