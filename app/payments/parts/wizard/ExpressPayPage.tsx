import { Text, View } from 'react-native';
import { CheckBox } from '@/components/fields/CheckBox';
import { appStyles, createThemedStyles } from '@/theme';
import { displayMoney, usd } from '../../rules/money';
import { ScreenWithBottomButton } from '../ScreenWithBottomButton';
import type { HeaderRight } from '../ScrollViewWithAnimatedHeader';

type Props = {
  headerRight: HeaderRight;
  expressPay: boolean;
  /** In cents. */
  fee: number;
  buttonText?: string;
  isLoading?: boolean;
  onToggle: () => void;
  onBack: () => void;
  onContinue: () => void;
};

/** Offers express processing. */
export const ExpressPayPage = ({
  headerRight,
  expressPay,
  fee,
  onToggle,
  onBack,
  onContinue,
  ...button
}: Props) => (
  <ScreenWithBottomButton {...button} headerRight={headerRight} onBackPress={onBack} onPress={onContinue}>
    <View style={styles.card}>
      <View style={styles.row}>
        <CheckBox
          isCheckboxSquare
          title="Express Pay"
          checked={expressPay}
          onPress={onToggle}
          titleStyle={styles.title}
        />
        <Text style={styles.fee}>{displayMoney(usd(fee))}</Text>
      </View>
      <Text style={styles.text}>
        Select this Express Pay Processing above to deposit funds to your property management company within 1
        business days. Must be initiated prior to cut-off time i.e 2:40PM EST each business day.
      </Text>
    </View>
  </ScreenWithBottomButton>
);

const { radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: { gap: space.s, padding: space.m, borderRadius: radius.m, backgroundColor: theme.accentLight15 },
  row: appStyles.splitRow,
  title: { fontSize: text.rowTitle.fontSize },
  fee: { ...text.rowTitle, ...text.strong },
  text: text.small,
});
