import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigation } from '@core/services/navigation';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { UnderlinedText } from '../parts/UnderlinedText';
import type { PaymentsParams } from '../routes';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';
import { ImageButton } from './ImageButton';
import { Note } from './Note';

/** Puts the status above the payments home, so that "back" doesn't lead to the form. */
function goToStatus() {
  navigation.navigate('Payments');
  navigation.navigate('LevelCreditReporting');
}

type Props = NativeStackScreenProps<PaymentsParams, 'LookBackPurchaseSuccess'>;

/** Confirms the purchase, and the opt-in when it was part of it. */
export default function LookBackPurchaseSuccess({ route: { params } }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ScrollViewWithAnimatedHeader
      onBackPress={goToStatus}
      renderHeader={() => <View style={{ height: top + space.l }} />}
    >
      <UnderlinedText text="Thank You!" />
      <View style={styles.box}>
        {params?.justOptedIn && (
          <Note
            title="You are reporting your payments with LevelCredit."
            text="As you continue to make payments in Tolva, LevelCredit will report these payments to Equifax and TransUnion."
          />
        )}
        <Note
          title="You are enrolled in Lookback."
          text="We are currently processing your historical payments for reporting to Equifax and TransUnion."
        />
      </View>
      <SuccessBanner onGoBtnPress={goToStatus} />
    </ScrollViewWithAnimatedHeader>
  );
}

const SuccessBanner = ({ onGoBtnPress }: { onGoBtnPress: () => void }) => (
  <View style={styles.banner}>
    <View style={styles.texts}>
      <Text style={styles.text}>Check Out</Text>
      <Text style={styles.title}>Your Credit Reporting Page</Text>
      <ImageButton text="Go Now!" onPress={onGoBtnPress} style={styles.button} />
    </View>
    <Icon name="trending-up" size={72} color={appStyles.theme.getPrimaryText()} />
  </View>
);

const { radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  box: {
    marginTop: space.l,
    padding: space.l,
    gap: space.l,
    borderRadius: radius.m,
    backgroundColor: theme.accentLight15,
  },
  text: text.body,
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginTop: space.l,
    marginHorizontal: -space.l,
    padding: space.l,
    backgroundColor: theme.accentLight15,
  },
  texts: { flex: 1, gap: space.xs },
  title: text.sectionTitle,
  button: { marginTop: space.s },
});
