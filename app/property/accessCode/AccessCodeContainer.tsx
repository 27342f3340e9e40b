import { Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';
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
    isFetching: accessCodeSelector.isFetchingAccessCode,
    hasFailed: accessCodeSelector.hasFailedToFetch,
    fetch: accessCodeAction.fetchAccessCode,
  });
  return (
    <WhenLoaded answer={access} failure="The access code could not be loaded.">
      {() => <AccessCode />}
    </WhenLoaded>
  );
}

function AccessCode() {
  const navigation = useNavigation();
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
  code: { ...text.amount, marginTop: space.m, color: theme.primaryDark25, textAlign: 'center' },
});
