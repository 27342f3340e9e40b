import { useCallback, useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { BackgroundWithSection } from '../parts/BackgroundWithSection';
import { accessCodeAction } from '../state/actions';
import { accessCodeSelector } from '../state/selectors';

/** Reads the door code on every visit, since the property may have changed it. */
export default function AccessCodeContainer() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const code = useAppSelector(accessCodeSelector.getAccessCode);
  const message = useAppSelector(accessCodeSelector.getAccessCodeMessage);
  const isFetching = useAppSelector(accessCodeSelector.isFetchingAccessCode);
  const hasFailed = useAppSelector(accessCodeSelector.hasFailedToFetch);

  const fetchData = useCallback(() => void dispatch(accessCodeAction.fetchAccessCode()), [dispatch]);
  useLayoutEffect(fetchData, [fetchData]); // before the first paint, which would show an empty code

  if (isFetching) return <JumpingDots />;
  if (hasFailed && !code)
    return <TryAgain message="The access code could not be loaded." onRetry={fetchData} />;
  return (
    <BackgroundWithSection
      first={
        <>
          <Text role="heading" style={styles.title}>
            Building Access Code
          </Text>
          <Text style={styles.message}>{message}</Text>
          <Text selectable style={styles.code}>
            {code}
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
