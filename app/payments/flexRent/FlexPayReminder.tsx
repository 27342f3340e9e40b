import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { useAppStore } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { TitleBar } from '../parts/TitleBar';
import { getFlexPayEnrolled } from '../rules/flexRent';
import { getPayments } from '../state/selectors';
import { ScreenWithBottomButton } from '../parts/ScreenWithBottomButton';
import { FlexibleRentStatusCard } from './FlexibleRentStatusCard';

type Texts = { title: string; btnText: string };

/**
 * Residents of Flexible Rent pay their rent to the partner, so this asks them whether they really want to pay here. It
 * asks only when the wizard opens, and doesn't interrupt residents who join in the middle of it.
 */
export function FlexPayReminder({ children, ...texts }: Texts & { children: ReactNode }) {
  const { getState } = useAppStore();
  const [isAsking, setAsking] = useState(() => getFlexPayEnrolled(getPayments(getState())));
  return isAsking ? <FlexPayReminderModal {...texts} onContinue={() => setAsking(false)} /> : children;
}

function FlexPayReminderModal({ title, btnText, onContinue }: Texts & { onContinue: () => void }) {
  const { goBack } = useNavigation();
  return (
    <ScreenWithBottomButton
      renderHeader={() => <TitleBar onClose={goBack} />}
      headerText={title}
      buttonText={btnText}
      exitText="No, Go Back"
      onPressExit={goBack}
      onPress={onContinue}
    >
      <View style={styles.content}>
        <Text style={styles.text}>
          You are enrolled in Best Egg Flexible Rent. Flexible Rent payments must be made directly through
          your Best Egg Account.
        </Text>
        <FlexibleRentStatusCard style={styles.card} />
      </View>
    </ScreenWithBottomButton>
  );
}

const { radius, size, space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: { flexGrow: 1, gap: space.m },
  text: text.body,
  card: {
    flexGrow: 1,
    borderWidth: size.thinLine,
    borderColor: theme.line2,
    borderRadius: radius.m,
    overflow: 'hidden',
  },
});
