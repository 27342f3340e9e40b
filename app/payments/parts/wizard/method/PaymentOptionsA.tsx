import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { getShowFlexPayAd } from '../../../rules/flexRent';
import { usePayments } from '../../../state/usePaymentContext';
import { EditPaymentNotes } from '../EditPaymentNotes';
import { ExitButton } from '../../ExitButton';
import { PlatformFee } from '../../PlatformFee';
import { ScrollViewWithAnimatedHeader } from '../../ScrollViewWithAnimatedHeader';
import { CheckTexts } from './CheckTexts';
import type { LayoutProps } from './choice';
import { formatMethod, getPaymentOptionsData } from './kinds';

/** Layout A: all saved methods, and all kinds that the property accepts. */
export function PaymentOptionsA(props: Omit<LayoutProps, 'onContinue'>) {
  const { headerRight, methods, options, fees, notes, onBack, onChoose, onAdd } = props;
  const flexPay = usePayments(getShowFlexPayAd) && options.flexPay;
  return (
    <ScrollViewWithAnimatedHeader headerRight={headerRight} onBackPress={onBack}>
      <View style={styles.cards}>
        {notes && <EditPaymentNotes {...notes} />}
        {methods.map((method) => {
          const { title, fee } = formatMethod(method, fees);
          return (
            <Card
              key={method.id}
              isSaved
              title={title}
              fee={fee}
              buttonText="Use Existing Account"
              onPress={() => onChoose(method)}
            />
          );
        })}
        {getPaymentOptionsData({ ...options, flexPay }, fees).map(({ type, title, fee, texts }) => {
          const isFlexRent = type === 'FlexPay';
          return (
            <Card
              key={type}
              title={title}
              fee={isFlexRent ? undefined : fee}
              buttonText={isFlexRent ? 'Sign Up for Flexible Rent' : `Set up ${title}`}
              onPress={() => (isFlexRent ? navigation.navigate('FlexPay') : onAdd(type))}
            >
              <CheckTexts texts={texts} />
            </Card>
          );
        })}
      </View>
      <ExitButton text="cancel payment" />
    </ScrollViewWithAnimatedHeader>
  );
}

type CardProps = {
  title: string;
  /** The fee of each payment. Absent for subscriptions. */
  fee?: string;
  isSaved?: boolean;
  buttonText: string;
  onPress: () => void;
  children?: ReactNode;
};

const Card = ({ title, fee, isSaved, buttonText, onPress, children }: CardProps) => (
  <View style={[styles.card, isSaved && styles.saved]}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {fee === undefined ? (
      <Text style={styles.subscription}>Subscription</Text>
    ) : (
      <View style={styles.fee}>
        <PlatformFee value={fee} />
        <Text style={styles.small}>per transaction</Text>
      </View>
    )}
    {children}
    <SolidButton
      small
      text={buttonText}
      accessibilityLabel={isSaved ? `${buttonText} ${title}` : buttonText}
      width={WIDTH}
      onPress={onPress}
    />
  </View>
);

const { dimension, radius, size, space, text, theme } = appStyles;
const WIDTH = dimension.fullWidth - 2 * (space.l + space.m + size.thinLine);
const styles = createThemedStyles({
  cards: { gap: space.m },
  card: {
    gap: space.s,
    padding: space.m,
    borderWidth: size.thinLine,
    borderColor: theme.line2,
    borderRadius: radius.m,
  },
  saved: { borderColor: theme.accentLight15, backgroundColor: theme.accentLight15 },
  title: text.sectionTitle,
  fee: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: space.xs },
  small: text.small,
  subscription: text.lead,
});
