import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import type { PaymentMethod } from '@core/api/types';
import { Icon } from '@core/views/pictures/Icon';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { paymentMethodScenarios } from '@/vocabulary/appConstants';
import { FlexPayUpsellAd } from '../../../flexRent/FlexPayUpsellAd';
import { getShowFlexPayAd } from '../../../rules/flexRent';
import { getUserScenario } from '../../../rules/methods';
import { usePayments } from '../../../state/usePaymentContext';
import { EditPaymentNotes } from '../EditPaymentNotes';
import { ExitButton } from '../../ExitButton';
import { PlatformFee } from '../../PlatformFee';
import { ScrollViewWithAnimatedHeader } from '../../ScrollViewWithAnimatedHeader';
import { CheckTexts } from './CheckTexts';
import type { LayoutProps } from './choice';
import { formatMethod } from './kinds';
import { MethodCard } from './MethodCard';
import { PaymentOptionsA } from './PaymentOptionsA';

const { BANK_LAST_USED_WITH_DEBIT, NO_PAYMENT_METHOD } = paymentMethodScenarios;

/** Layout A: suggests a method. The full list is one tap away. */
export function PaymentMethodsA(props: LayoutProps) {
  const { headerRight, methods, method, options, notes, onBack, onChoose } = props;
  const flexPay = usePayments(({ flexPay }) => flexPay);
  /** Set by "View all Payment Options". They are shown until another method is chosen. */
  const [before, setBefore] = useState<Pick<LayoutProps, 'method'>>();
  if (before && before.method === method)
    return <PaymentOptionsA {...props} onBack={() => setBefore(undefined)} />;

  const scenario = getUserScenario(methods);
  const debitCard =
    scenario === BANK_LAST_USED_WITH_DEBIT && methods.find(({ __typename }) => __typename === 'DebitCard');
  const showFlexPay = getShowFlexPayAd({ paymentOptions: { data: options }, flexPay });
  const hasNone = scenario === NO_PAYMENT_METHOD && !method;
  if (hasNone && !options.debit && !options.ach) return <PaymentOptionsA {...props} />;
  return (
    <ScrollViewWithAnimatedHeader headerRight={headerRight} onBackPress={onBack}>
      <View style={styles.content}>
        {hasNone ? (
          <>
            {showFlexPay && <FlexPayUpsellAd />}
            {options.debit && !(showFlexPay && options.ach) && <DebitCardPitch {...props} />}
            {options.ach && <BankAccountPitch {...props} />}
          </>
        ) : (
          <>
            {notes && <EditPaymentNotes {...notes} />}
            <CurrentPaymentMethod {...props} useOutlinedButton={!!debitCard || showFlexPay} />
            {showFlexPay && <FlexPayUpsellAd />}
          </>
        )}
        {debitCard && <DebitCardOffer card={debitCard} onPress={() => onChoose(debitCard)} />}
      </View>
      <UnderlinedTextButton
        text="View all Payment Options"
        containerStyle={styles.link}
        onPress={() => setBefore({ method })}
      />
      <ExitButton text="cancel payment" />
    </ScrollViewWithAnimatedHeader>
  );
}

type CurrentProps = LayoutProps & { useOutlinedButton: boolean };

function CurrentPaymentMethod({ method, fees, onContinue, useOutlinedButton }: CurrentProps) {
  if (!method) return null;
  const { title, fee } = formatMethod(method, fees);
  const Button = useOutlinedButton ? OutlinedButton : SolidButton;
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.heading}>
        Current Payment Method
      </Text>
      <MethodCard method={method} />
      <View style={styles.facts}>
        <Text style={styles.name}>{title}</Text>
        <PlatformFee value={fee} />
      </View>
      <Button text="Continue with Current" width={WIDTH} onPress={onContinue} />
    </View>
  );
}

const debit = {
  lead: 'When using debit',
  texts: [
    'Realize faster payment processing',
    'Reduce late and returned payment fees',
    'Get peace of mind with consumer protections',
  ],
};

const DebitCardOffer = ({ card, onPress }: { card: PaymentMethod; onPress: () => void }) => (
  <Pitch title="Use Your Debit Card" picture={<MethodCard small method={card} />} {...debit}>
    <SolidButton text="Use Debit Card" width={PITCH_WIDTH} onPress={onPress} />
  </Pitch>
);

const DebitCardPitch = ({ onAdd }: LayoutProps) => (
  <Pitch title="Debit Card" picture={<Picture name="card-outline" />} {...debit}>
    <SolidButton text="Set Up Debit Card" width={PITCH_WIDTH} onPress={() => onAdd('DebitCard')} />
  </Pitch>
);

const BankAccountPitch = ({ onAdd }: LayoutProps) => (
  <Pitch
    title="Bank Acct"
    picture={<Picture name="business-outline" />}
    texts={['Enjoy lower per transaction fees', 'Realize faster payment processing']}
  >
    <OutlinedButton text="Set Up Bank Acct" width={PITCH_WIDTH} onPress={() => onAdd('BankAccount')} />
  </Pitch>
);

const Picture = ({ name }: { name: React.ComponentProps<typeof Icon>['name'] }) => (
  <Icon name={name} size={36} color={appStyles.theme.getPrimaryText()} />
);

type PitchProps = {
  title: string;
  picture: ReactNode;
  /** The first line, which the texts continue. */
  lead?: string;
  texts: readonly string[];
  children: ReactNode;
};

const Pitch = ({ title, picture, lead, texts, children }: PitchProps) => (
  <View style={styles.pitch}>
    <View style={styles.row}>
      <Text role="heading" style={styles.name}>
        {title}
      </Text>
      {picture}
    </View>
    <View style={styles.facts}>
      {!!lead && <Text style={styles.lead}>{lead}</Text>}
      <CheckTexts texts={texts} />
    </View>
    {children}
  </View>
);

const { dimension, radius, size, space, text, theme } = appStyles;
const WIDTH = dimension.fullWidth - 2 * space.l;
const PITCH_WIDTH = WIDTH - 2 * (space.m + size.thinLine);
const styles = createThemedStyles({
  content: { flexGrow: 1, gap: space.l },
  section: { gap: space.m },
  heading: text.sectionTitle,
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
  facts: { gap: space.xs },
  name: { ...text.rowTitle, flexShrink: 1 },
  lead: text.label,
  pitch: {
    gap: space.m,
    padding: space.m,
    borderWidth: size.thinLine,
    borderColor: theme.line2,
    borderRadius: radius.m,
  },
  link: { alignSelf: 'center', marginTop: space.l },
});
