import { useForm } from 'react-hook-form';
import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { navigation } from '@core/services/navigation';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { schemaResolver } from '@/components/form/schemaResolver';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { purchaseLookBackSchema } from '../parts/forms/personForms';
import type { PaymentsParams } from '../routes';
import { usePaymentContext } from '../state/usePaymentContext';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';
import { getLookBackBackground } from './colors';
import { LookBackPrice } from './lookBack/LookBackPrice';
import { PurchaseForm } from './lookBack/PurchaseForm';
import { getInitialValues, getInputValues, type PurchaseValues } from './lookBack/values';

const resolver = schemaResolver<PurchaseValues>(purchaseLookBackSchema);

type Props = NativeStackScreenProps<PaymentsParams, 'LookBackPurchase'>;

/** Sells the look-back. The card's details are sent to the service and stored nowhere. */
export default function LookBackPurchase({ navigation: { isFocused, replace }, route: { params } }: Props) {
  const { purchaseLookBack } = usePaymentContext();
  const { control, formState, handleSubmit } = useForm({
    defaultValues: getInitialValues(),
    resolver,
    mode: 'onTouched',
  });
  const [purchase, isLoading] = useServerAction(purchaseLookBack, {
    onDone: (isDone) => isDone && replace('LookBackPurchaseSuccess', params),
  });

  const submit = handleSubmit((values) => purchase(getInputValues(values), isFocused));

  function cancel() {
    navigation.navigate('Payments');
    navigation.navigate('LevelCreditLookBack');
  }
  return (
    <ScrollViewWithAnimatedHeader
      footer={
        <View style={styles.buttons}>
          <OutlinedButton
            small
            text="Cancel"
            type={outlinedButtonTypes.TYPE1}
            width={BUTTON_WIDTH}
            onPress={cancel}
          />
          <SolidButton
            small
            text="Submit"
            width={BUTTON_WIDTH}
            disabled={!formState.isValid}
            isLoading={isLoading}
            onPress={() => void submit()}
          />
        </View>
      }
    >
      <View style={[styles.offer, { backgroundColor: getLookBackBackground() }]}>
        <View style={styles.row}>
          <Text role="heading" style={styles.title}>
            Lookback
          </Text>
          <View style={styles.price}>
            <Text style={styles.small}>one payment of</Text>
            <LookBackPrice />
          </View>
        </View>
        <Text style={styles.text}>
          Tolva, via LevelCredit, will report eligible past payments dating back 24 months, counting them
          toward your collective credit score.
        </Text>
      </View>
      <PurchaseForm control={control} />
    </ScrollViewWithAnimatedHeader>
  );
}

const { dimension, space, text } = appStyles;
const BUTTON_WIDTH = 0.41 * dimension.fullWidth;
const styles = createThemedStyles({
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  offer: {
    marginTop: -space.l,
    marginHorizontal: -space.l,
    marginBottom: space.l,
    padding: space.l,
    gap: space.s,
  },
  row: appStyles.splitRow,
  title: text.screenTitle,
  price: appStyles.splitEnd,
  small: text.small,
  text: text.body,
});
