import { ScrollView, Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SolidButton } from '@/components/buttons/SolidButton';
import { StatusBarOver } from '@/components/screens/StatusBarOver';
import { appStyles, createThemedStyles } from '@/theme';
import type { MarketParams } from '../routes';

/** For homes without a hub: the devices in the store wouldn't work there. */
export default function DeviceStoreWarning({
  navigation,
}: NativeStackScreenProps<MarketParams, 'DeviceStoreWarning'>) {
  const { top, bottom } = useSafeAreaInsets();
  const border = appStyles.theme.isDefault() ? appStyles.theme.getAccent() : 'white';
  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[styles.content, { paddingTop: top + HEADER, paddingBottom: bottom + space.xl }]}
    >
      <StatusBarOver background={appStyles.theme.getPrimary()} />
      <View style={styles.texts}>
        <Text role="heading" style={[styles.title, { color: border }]}>
          {"Sorry, you don't have Tolva Smart!"}
        </Text>
        <Text style={styles.text}>{"The devices in this store won't work without the Tolva Smart Hub."}</Text>
        <Text style={styles.note}>contact your property manager for more info</Text>
      </View>
      <SolidButton
        small
        borderColor={border}
        text="Continue Anyway"
        onPress={() => navigation.replace('Store')}
      />
      <SolidButton small borderColor={border} text="Go Back" onPress={() => navigation.goBack()} />
    </ScrollView>
  );
}

const { dimension, space, text, theme } = appStyles;
const HEADER = appStyles.getHeaderHeightWithoutStatusBar();
const onPrimary = { color: 'rgba(255, 255, 255, 0.85)', textAlign: 'center' } as const;

const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: theme.primary },
  content: { flexGrow: 1, alignItems: 'center', gap: space.l, paddingHorizontal: 0.1 * dimension.fullWidth },
  texts: { flexGrow: 1, justifyContent: 'center', gap: 0.06 * dimension.fullHeight },
  title: { ...text.screenTitle, textAlign: 'center' },
  text: { ...text.lead, ...onPrimary },
  note: { ...text.body, ...onPrimary },
});
