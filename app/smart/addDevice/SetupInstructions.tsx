import { ActivityIndicator, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import { TextButton } from '@/components/buttons/TextButton';
import { TryAgainButton } from '@/components/loading/TryAgain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getIsConnected } from '@/store/network/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { addDeviceAction } from '../state/addDevice/actions';
import { addDeviceSelector } from '../state/addDevice/selectors';
import { Instructions } from './Instructions';
import { Page } from './Page';

type Props = { goNext: () => void; goBack: () => void; profileId: Id };

/** Shown while the hub searches. "Continue" is enabled once it has found a device. */
export function SetupInstructions({ goNext, goBack, profileId }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const data = useAppSelector((state) => addDeviceSelector.getDeviceSetupInstructions(state, profileId));
  const search = useAppSelector(addDeviceSelector.getSearch);
  const isConnected = useAppSelector(getIsConnected);
  const isFound = useAppSelector(addDeviceSelector.hasConnectedDevice);
  return (
    <Page
      onBack={() => {
        dispatch(addDeviceAction.cancelConnectDevice());
        goBack();
      }}
      headerText="Connect the Device"
      description="Let's set the device into discovery mode so the hub can find it."
      buttons={[
        {
          buttonText: 'Continue',
          disabled: !isFound,
          onPress: () => {
            dispatch(addDeviceAction.letDeviceSettle());
            goNext();
          },
        },
      ]}
    >
      {search === 'running' && (
        <View role="status" style={styles.search}>
          <ActivityIndicator aria-hidden size="small" color={appStyles.theme.getPrimaryText()} />
          <Text style={styles.text}>
            {isConnected
              ? 'The hub is looking for your device. This can take a few minutes.'
              : 'The hub will look for your device once you are back online.'}
          </Text>
        </View>
      )}
      {search === 'failed' && (
        <View role="alert" style={styles.search}>
          <Text style={styles.failure}>The hub did not find your device.</Text>
          <TryAgainButton onRetry={() => dispatch(addDeviceAction.connectDevice())} />
        </View>
      )}
      <Instructions data={data} />
      <View style={styles.help}>
        <Text style={styles.text}>!Having issues? </Text>
        <TextButton text="Click to Exit" textStyle={styles.link} onPress={() => navigation.goBack()} />
        <Text style={styles.text}> and troubleshoot</Text>
      </View>
    </Page>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  search: { flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.s },
  help: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  text: text.caption,
  failure: { ...text.body, flexShrink: 1 },
  link: { ...text.caption, ...text.strong, color: theme.primaryText },
});
