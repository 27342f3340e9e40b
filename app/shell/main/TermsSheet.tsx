import { Text, View } from 'react-native';
import { browser } from '@core/services/browser';
import { enterKey } from '@core/views/fields/keyStrokes';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { termsAndConditionsAction } from '@/store/termsAndConditions/actions';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { appStyles, createThemedStyles } from '@/theme';

function Content({ link }: { link: string }) {
  const open = () => browser.open(link);
  return (
    <View style={styles.content}>
      <Text role="heading" style={styles.title}>
        TOLVA has updated our Terms of Use
      </Text>
      <Text style={styles.text}>
        {'We have updated our '}
        <Text role="link" style={styles.link} onPress={open} {...enterKey(open)}>
          Terms of Use.
        </Text>
        {' By continuing to use our services and applications you agree to these updated terms.'}
      </Text>
    </View>
  );
}

export default function TermsSheet({ isVisible }: { isVisible: boolean }) {
  const dispatch = useAppDispatch();
  const link = useAppSelector(termsAndConditionsSelector.getLink);
  const termsId = useAppSelector(termsAndConditionsSelector.getTermsId);
  const isAccepting = useAppSelector(termsAndConditionsSelector.isAcceptingTerms);
  const accept = () => dispatch(termsAndConditionsAction.acceptTermsAndConditions(termsId));
  return (
    <BottomSheetWithButtons
      isVisible={isVisible}
      renderContent={() => <Content link={link} />}
      buttons={[{ text: 'Okay, got it!', onPress: accept, isLoading: isAccepting }]}
      testID="termsSheet"
    />
  );
}

const { dimension, space, text, theme } = appStyles;

const styles = createThemedStyles({
  content: { alignItems: 'center', gap: space.m, padding: 0.1 * dimension.fullWidth },
  title: {
    ...text.rowTitle,
    textAlign: 'center',
  },
  text: {
    ...text.small,
    textAlign: 'center',
  },
  link: { ...text.strong, color: theme.primaryText, textDecorationLine: 'underline' },
});
