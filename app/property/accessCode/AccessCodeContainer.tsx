import { Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { Deferred } from '@core/views/loading/Deferred';
import { SolidButton } from '@/components/buttons/SolidButton';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { BackgroundWithSection } from '../parts/BackgroundWithSection';
import { accessCodeAction } from '../state/actions';
import { accessCodeSelector } from '../state/selectors';

/** Reads the door code on every visit, since the property may have changed it. */
export default function AccessCodeContainer() {
  const access = useFreshStoreData({
    get: accessCodeSelector.getAccess,
    hasFailed: accessCodeSelector.hasFailedToFetch,
    fetch: accessCodeAction.fetchAccessCode,
  });
  return (
    <WhenLoaded answer={access} failure="The access code could not be loaded.">
      {() => <AccessCode hasFailed={access.hasFailed} />}
    </WhenLoaded>
  );
}

/** Shows the known code while a newer one is loading, which helps at a gate with a poor connection. */
function AccessCode({ hasFailed }: { hasFailed: boolean }) {
  const navigation = useNavigation();
  const isReading = useAppSelector(accessCodeSelector.isFetchingAccessCode);
  return (
    <BackgroundWithSection
      first={
        <>
          <Text role="heading" style={styles.title}>
            Building Access Code
          </Text>
          <Text style={styles.message}>{useAppSelector(accessCodeSelector.getAccessCodeMessage)}</Text>
          <Text selectable style={styles.code}>
            {useAppSelector(accessCodeSelector.getAccessCode)}
          </Text>
          <View style={styles.note}>
            {isReading && (
              <Deferred>{() => <Text style={styles.message}>Checking for a newer code…</Text>}</Deferred>
            )}
            {hasFailed && (
              <Text style={styles.message}>Unable to check for a newer code. This one may have changed.</Text>
            )}
          </View>
        </>
      }
      button={<SolidButton text="Got It" onPress={navigation.goBack} />}
    />
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  title: { ...text.screenTitle, ...text.strong, textAlign: 'center' },
  message: { ...text.body, textAlign: 'center' },
  note: { minHeight: 2 * text.body.lineHeight }, // nothing moves when a note appears
  code: { ...text.amount, marginTop: space.m, color: theme.primaryDark25, textAlign: 'center' },
});
