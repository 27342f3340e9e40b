import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import type { Id } from '@core/api/types';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { authAction } from '@/store/authorization/actions';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { linkedAccountsSelector } from '@/store/linkedAccounts/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { headerEdge } from './edge';
import { type AccountRow, getLinkedAccountsData } from './linkedAccounts';

/** For residents with several homes: shows which one this is and switches to another. */
export function LinkedAccountsHeaderRight() {
  const dispatch = useAppDispatch();
  const accounts = useAppSelector(linkedAccountsSelector.getLinkedAccounts);
  const userId = useAppSelector(authSelector.getUserId);
  const propertyName = useAppSelector(unitSelector.getPropertyName);
  const unitName = useAppSelector(unitSelector.getUnitName);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  function switchTo(id: Id) {
    close();
    dispatch(authAction.loginAs(id));
  }

  if (accounts.length < 2) return null;
  return (
    <>
      <Touchable
        testID="linkedAccounts"
        accessibilityLabel="Switch account"
        hitSlop={appStyles.size.hitSlop}
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <Icon name="business" size={20} color={appStyles.theme.getPrimaryText()} />
        <Icon name="chevron-down" size={16} color={appStyles.theme.getPrimaryText()} />
      </Touchable>
      <BottomSheet
        isVisible={isOpen}
        onBackdropPress={close}
        propagateSwipe
        contentContainerStyle={styles.sheet}
        testID="linkedAccountsSheet"
      >
        <Text role="heading" style={styles.title}>
          Current Property
        </Text>
        <Text style={styles.current}>{[propertyName, unitName].filter(Boolean).join(' | ')}</Text>
        <List data={getLinkedAccountsData(accounts, userId)} onPress={switchTo} />
      </BottomSheet>
    </>
  );
}

const List = ({ data, onPress }: { data: AccountRow[]; onPress: (userId: Id) => void }) => (
  <>
    <Text role="heading" style={styles.title}>
      Jump To
    </Text>
    <ScrollView style={styles.list}>
      {data.map(({ userId, propertyName, unitName }) => (
        <TouchableNative
          key={userId}
          accessibilityLabel={[unitName, propertyName].filter(Boolean).join(', ')}
          onPress={() => onPress(userId)}
          style={styles.row}
        >
          <View style={styles.names}>
            <Text style={styles.name}>{unitName || propertyName}</Text>
            {!!unitName && <Text style={styles.property}>{propertyName}</Text>}
          </View>
          <Icon name="chevron-forward" size={18} color={appStyles.theme.getText2()} />
        </TouchableNative>
      ))}
    </ScrollView>
  </>
);

const { dimension, space, text, theme, touchTarget } = appStyles;
const inset = 0.05 * dimension.fullWidth;

const styles = createThemedStyles({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    minHeight: touchTarget,
    marginRight: headerEdge.button,
  },
  sheet: { padding: 0, paddingTop: space.xl, paddingBottom: space.m },
  title: {
    ...text.sectionTitle,
    paddingHorizontal: inset,
    paddingBottom: space.s,
  },
  current: {
    ...text.label,
    marginBottom: space.l,
    paddingHorizontal: inset,
    paddingVertical: space.m,
    borderTopWidth: 2,
    borderColor: theme.accent,
    backgroundColor: theme.accentLight15,
  },
  list: { flexGrow: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    marginHorizontal: inset,
    paddingVertical: space.s,
    borderTopWidth: 1,
    borderColor: theme.line2,
  },
  names: { flex: 1, gap: 2 },
  name: text.label,
  property: text.small,
});
