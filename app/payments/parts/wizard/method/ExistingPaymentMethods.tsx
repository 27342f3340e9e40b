import { useState } from 'react';
import { Text, View } from 'react-native';
import { tracker } from '@core/services/tracker';
import { CustomizedList } from '@/components/lists/CustomizedList';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { appStyles, createThemedStyles } from '@/theme';
import { getEnabledPaymentMethods, getPaymentMethods, getPaymentOptions } from '../../../rules/methods';
import { getOfferExpressPay } from '../../../rules/money';
import { EditPaymentNotes } from '../EditPaymentNotes';
import { LightButton } from '../../LightButton';
import { ScreenWithBottomButton } from '../../ScreenWithBottomButton';
import { ScrollViewWithAnimatedHeader } from '../../ScrollViewWithAnimatedHeader';
import type { LayoutProps } from './choice';
import { PaymentMethodsBottomComponent } from './PaymentMethodsBottomComponent';
import { PaymentsMethodsList } from './PaymentsMethodsList';

/** Layout C: the current method, with the others one tap away. */
export function ExistingPaymentMethods(props: LayoutProps) {
  const { flow, headerRight, methods, method, options, fees, notes, onBack, onChoose, onContinue } = props;
  const [isSheetOpen, setSheetOpen] = useState(false);
  /** Set by "Add a New Method". The kinds to add are shown until these values change: a method was added or chosen. */
  const [before, setBefore] = useState<Pick<LayoutProps, 'methods' | 'method'>>();
  const closeSheet = () => setSheetOpen(false);

  function addNewMethod() {
    tracker.logEvent(`${flow}_ADD_NEW_PAYMENT_METHOD_CLICKED`);
    closeSheet();
    setBefore({ methods, method });
  }
  if (!method) return <PaymentOptions {...props} />;
  if (before?.methods === methods && before.method === method)
    return <PaymentOptions {...props} onBack={() => setBefore(undefined)} />;

  const isPayPal = method.__typename === 'PayPal' && !getOfferExpressPay(method, fees);
  return (
    <ScreenWithBottomButton
      headerRight={headerRight}
      onBackPress={onBack}
      buttonText={isPayPal ? 'Continue to PayPal' : 'Continue'}
      onPress={onContinue}
    >
      <View style={styles.content}>
        {notes && <EditPaymentNotes {...notes} />}
        <Text role="heading" style={styles.heading}>
          Payment Method
        </Text>
        <PaymentsMethodsList
          data={getPaymentMethods([method], fees).map((row) => ({
            ...row,
            kind: row.method.__typename,
            isChosen: true,
            onPress: () => onChoose(row.method),
          }))}
        />
        <LightButton text="Use a Different Saved Method" onPress={() => setSheetOpen(true)} />
        <LightButton text="Add a New Method" onPress={addNewMethod} />
      </View>
      <BottomSheet
        isVisible={isSheetOpen}
        onBackdropPress={closeSheet}
        propagateSwipe
        contentContainerStyle={styles.sheet}
      >
        <Text role="heading" style={styles.sheetTitle}>
          - Select a Payment Method -
        </Text>
        <CustomizedList
          scrollEnabled
          data={[
            ...getPaymentMethods(getEnabledPaymentMethods(methods, options), fees).map((row) => ({
              text: row.title,
              textStyle: styles.option,
              valueStyle: styles.fee,
              value: row.fee && `${row.fee} Fee`,
              onPress: () => {
                closeSheet();
                onChoose(row.method);
              },
            })),
            { text: 'Add a New Method', textStyle: styles.option, onPress: addNewMethod },
          ]}
        />
      </BottomSheet>
    </ScreenWithBottomButton>
  );
}

const PaymentOptions = ({
  headerRight,
  options,
  fees,
  notes,
  onBack,
  onAdd,
}: Omit<LayoutProps, 'onContinue'>) => (
  <ScrollViewWithAnimatedHeader headerRight={headerRight} onBackPress={onBack}>
    <View style={styles.content}>
      {notes && <EditPaymentNotes {...notes} />}
      <Text role="heading" style={styles.heading}>
        Select a Payment Method
      </Text>
      <PaymentsMethodsList
        data={getPaymentOptions(options, fees).map(({ type, title, fee }) => ({
          kind: type,
          title,
          fee,
          hasStar: type === 'CreditCard',
          onPress: () => onAdd(type),
        }))}
      />
    </View>
    <PaymentMethodsBottomComponent />
  </ScrollViewWithAnimatedHeader>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { flexGrow: 1, gap: space.m },
  heading: text.sectionTitle,
  sheet: { padding: 0, paddingTop: space.xl },
  sheetTitle: { ...text.rowTitle, marginBottom: space.m, textAlign: 'center' },
  option: text.label,
  fee: text.small,
});
