import { Text, View } from 'react-native';
import { useOnMount } from '@core/hooks/useOnMount';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { Icon } from '@core/views/pictures/Icon';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { ExitButton } from '../../parts/ExitButton';
import { ScrollViewWithAnimatedHeader } from '../../parts/ScrollViewWithAnimatedHeader';

type Props = {
  /** Absent where only linked accounts are accepted. */
  onTypeIn?: () => void;
  onBack: () => void;
};

/** Offers alternatives when the bank link can't be opened. */
export function Unavailable({ onTypeIn, onBack }: Props) {
  useOnMount(() => tracker.logScreen('PlaidUnavailable'));
  return (
    <ScrollViewWithAnimatedHeader
      onBackPress={onBack}
      footer={
        <View style={styles.buttons}>
          {onTypeIn && <SolidButton text="Manually enter details" width={WIDTH} onPress={onTypeIn} />}
          <OutlinedButton text="Choose payment method" width={WIDTH} onPress={onBack} />
        </View>
      }
    >
      <View style={[styles.band, { backgroundColor: appStyles.lighten(appStyles.theme.getWarning(), 35) }]}>
        <Icon name="warning" size={40} color={appStyles.theme.getText1()} />
        <Text role="heading" style={styles.title}>
          Tolva is currently unable to connect to Plaid.
        </Text>
      </View>
      <Text style={styles.text}>
        {onTypeIn
          ? 'You can enter your bank details manually or choose a different payment method.'
          : 'Please try again or choose a different payment method.'}
      </Text>
      <ExitButton onExit={() => navigation.navigate('Payments')} />
    </ScrollViewWithAnimatedHeader>
  );
}

const { dimension, radius, space, text } = appStyles;
const WIDTH = dimension.fullWidth - 2 * space.l;
const styles = createThemedStyles({
  band: {
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.m,
  },
  title: { ...text.dialogTitle, textAlign: 'center' },
  text: { ...text.body, flexGrow: 1, marginTop: space.l, textAlign: 'center' },
  buttons: { gap: space.m },
});
