import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Line } from '@/components/cards/Line';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { PlatformFee } from './PlatformFee';
import type { DetailRow } from '../rules/details';
import { displayMoney, usd } from '../rules/money';

/** `renderName` replaces the name. */
type Row = DetailRow & { renderName?: () => ReactNode };

/** `fee` in cents. */
export const getFeeRow = (fee: number): Row => ({
  name: 'Platform Fee',
  value: displayMoney(usd(fee)),
  renderName: () => <PlatformFee />,
});

type Props = {
  headerTitle: string;
  data?: readonly Row[];
  /** Shows an "Edit" link. */
  onEditPress?: () => void;
  date?: string;
  renderHeaderRight?: () => ReactNode;
  /** The formatted amount. */
  total?: string;
  maxAmount?: string;
  children?: ReactNode;
};

/** A section of a review or receipt, with an optional total. */
export const PaymentDetailsList = ({
  headerTitle,
  data = [],
  onEditPress,
  date,
  renderHeaderRight,
  total,
  maxAmount,
  children,
}: Props) => (
  <View style={styles.section}>
    <View style={styles.row}>
      <Text role="heading" style={styles.title}>
        {headerTitle}
      </Text>
      {renderHeaderRight?.()}
      {onEditPress && (
        <UnderlinedTextButton text="Edit" accessibilityLabel={`Edit ${headerTitle}`} onPress={onEditPress} />
      )}
      {!!date && <Text style={styles.value}>{date}</Text>}
    </View>
    {data.map(({ name, value, renderName }, index) => (
      <View key={index} style={styles.row}>
        {renderName ? renderName() : <Text style={styles.name}>{name}</Text>}
        <Text style={styles.value}>{value}</Text>
      </View>
    ))}
    {children}
    {!!total && (
      <>
        <Line />
        <View style={styles.row}>
          <Text style={styles.title}>Total</Text>
          <Text style={styles.total}>{total}</Text>
        </View>
      </>
    )}
    {!!maxAmount && (
      <View style={styles.row}>
        <Text style={styles.name}>Max Amount</Text>
        <Text style={styles.value}>{maxAmount}</Text>
      </View>
    )}
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  section: { gap: space.s, paddingVertical: space.m },
  row: appStyles.splitRow,
  title: text.cardTitle,
  name: { ...text.body, flexShrink: 1, minWidth: 0 },
  value: { ...text.label, maxWidth: '60%', textAlign: 'right' }, // amounts fit, long email addresses are broken
  total: { ...text.rowTitle, ...text.strong },
});
