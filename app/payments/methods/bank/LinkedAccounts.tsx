import { Text, View } from 'react-native';
import type { BankAccount } from '@core/api/types';
import { string } from '@core/utils/string';
import { Icon } from '@core/views/pictures/Icon';
import { SolidButton } from '@/components/buttons/SolidButton';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { LinkPage } from './LinkPage';

type Institution = { institutionName: string; accounts: readonly BankAccount[] };

type Props = {
  institutions: readonly Institution[];
  isOpening: boolean;
  /** Without it the accounts can't be selected. */
  onSelect?: (account: BankAccount) => void;
  onLinkNew: () => void;
  onClose: () => void;
};

const getName = ({ type = '', lastFour = '' }: BankAccount) =>
  `${string.capitalizeFirstLetter(type.toLowerCase())}-${lastFour}`;

const byType = (a: BankAccount, b: BankAccount) => (a.type ?? '').localeCompare(b.type ?? '');

/** Accounts of banks that are linked already. */
export const LinkedAccounts = ({ institutions, isOpening, onSelect, onLinkNew, onClose }: Props) => (
  <LinkPage
    title="You have linked accounts"
    onClose={onClose}
    footer={
      <SolidButton
        text="Link New Bank"
        width={appStyles.dimension.fullWidth - 2 * space.l}
        isLoading={isOpening}
        disabled={isOpening}
        onPress={onLinkNew}
      />
    }
  >
    {institutions.map(({ institutionName, accounts }) => (
      <View key={institutionName} style={styles.card}>
        <View style={styles.row}>
          <Icon name="business-outline" size={24} color={appStyles.theme.getPrimaryText()} />
          <Text role="heading" style={styles.title}>
            {string.capitalizeFirstLetter(accounts[0]?.bankName)}
          </Text>
        </View>
        {[...accounts].sort(byType).map((account) => (
          <View key={account.id} style={[styles.row, styles.account]}>
            <Text style={styles.name}>{getName(account)}</Text>
            {onSelect && (
              <UnderlinedTextButton
                text="Select for Payment"
                accessibilityLabel={`Select for Payment ${getName(account)}`}
                onPress={() => onSelect(account)}
                containerStyle={styles.link}
              />
            )}
          </View>
        ))}
      </View>
    ))}
  </LinkPage>
);

const { radius, size, space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: {
    gap: space.s,
    padding: space.m,
    borderWidth: size.thinLine,
    borderColor: theme.line2,
    borderRadius: radius.m,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  account: { justifyContent: 'space-between', minHeight: appStyles.touchTarget },
  title: { ...text.sectionTitle, flexShrink: 1 },
  name: { ...text.label, flexShrink: 1 },
  link: { alignSelf: 'center' },
});
