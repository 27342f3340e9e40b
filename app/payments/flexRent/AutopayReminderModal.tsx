import { useState } from 'react';
import { Text, View } from 'react-native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { TitleBar } from '../parts/TitleBar';
import { type AutopayRow, constructAllAutopays } from '../rules/autopays';
import type { AutopayChoice } from '../state/autopays';
import { usePaymentContext, usePayments } from '../state/usePaymentContext';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';
import { AutopayItem } from './AutopayItem';

const explanation =
  "You have successfully enrolled for Flexible Rent. Double-check that your existing auto payments don't duplicate your Flexible Rent payments. Decide what to do with current auto pay(s) using the options provided.";

/** A fixed and a variable autopay may have the same id. */
const keyOf = ({ autopayType, id }: AutopayRow) => `${autopayType}${id}`;

/** Asks residents who have just joined what to do with their autopays, which would pay the rent twice. */
export function AutopayReminderModal({ onClose }: { onClose: () => void }) {
  const autopays = usePayments(({ autopays }) => autopays);
  const { cancelOrSkipAutopay } = usePaymentContext();
  const [actions, setActions] = useState<Record<string, AutopayChoice['action'] | undefined>>({});
  const rows = constructAllAutopays(autopays);
  const choices = rows.flatMap((row): AutopayChoice[] => {
    const action = actions[keyOf(row)];
    return action ? [{ autoPayId: row.id, autopayType: row.autopayType, action }] : [];
  });

  function update() {
    void cancelOrSkipAutopay(choices);
    onClose();
  }
  const hasChosen = choices.length > 0;
  return (
    <ScrollViewWithAnimatedHeader
      renderHeader={() => <TitleBar onClose={onClose} />}
      title="You have an existing auto pay"
      onBackPress={onClose}
      footer={
        <SolidButton
          text={hasChosen ? 'Update Auto Pay' : 'Continue With No Changes'}
          width={appStyles.dimension.fullWidth - 2 * space.l}
          onPress={hasChosen ? update : onClose}
        />
      }
    >
      <View style={styles.content}>
        <Text style={styles.text}>{explanation}</Text>
        {rows.map((row) => (
          <AutopayItem
            key={keyOf(row)}
            autopay={row}
            allowSkip={autopays.config?.allowSkip}
            allowCancel={autopays.config?.allowCancel}
            action={actions[keyOf(row)]}
            onChoose={(action) => setActions({ ...actions, [keyOf(row)]: action })}
          />
        ))}
        {hasChosen && (
          <UnderlinedTextButton
            text="Continue With No Changes"
            containerStyle={styles.link}
            onPress={onClose}
          />
        )}
      </View>
    </ScrollViewWithAnimatedHeader>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.m },
  text: text.body,
  link: { alignSelf: 'center', marginTop: space.s },
});
