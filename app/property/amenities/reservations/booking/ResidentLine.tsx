import { Text, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';

export function ResidentLine() {
  const { userName, email } = useAppSelector(profileSelector.getProfileData);
  const unitName = useAppSelector(unitSelector.getUnitName);
  return (
    <View>
      <Text style={styles.name}>{[userName || email, `Unit ${unitName}`].filter(Boolean).join(' / ')}</Text>
      <Text style={styles.email}>{email}</Text>
    </View>
  );
}

const { text } = appStyles;
const styles = createThemedStyles({ name: text.label, email: text.small });
