import { Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { createThemedStyles, appStyles } from '@/theme';
import { Instructions } from './Instructions';
import { Page } from './Page';

const items = [
  { text: 'Ensure the hub is on.' },
  { text: 'Check the device has power.' },
  { text: 'Connect one device at a time.' },
];

export function Checklist({ goNext }: { goNext: () => void }) {
  const navigation = useNavigation();
  return (
    <Page
      onBack={() => navigation.goBack()}
      headerText="Checklist"
      buttons={[{ buttonText: 'Good To Go!', onPress: goNext }]}
    >
      <Instructions data={items} />
      <Text style={styles.warning}>
        Warning: Once you click continue do not close the app or try to exit the setup progress as your device
        might not be successfully connected.
      </Text>
    </Page>
  );
}

const styles = createThemedStyles({ warning: { ...appStyles.text.small, textAlign: 'center' } });
