import { Text } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { trackingEvents } from '@/vocabulary/trackingEvents';

export function useHelpNumbers() {
  const emergencyPhone = useAppSelector(unitSelector.getEmergencyPhone);
  const propertyPhone = useAppSelector(unitSelector.getPropertyPhone);
  return { emergencyPhone, propertyPhone, hasNumber: !!(emergencyPhone || propertyPhone) };
}

export function NeedHelpLink({ isSmall = false }: { isSmall?: boolean }) {
  const { hasNumber } = useHelpNumbers();
  function open() {
    tracker.logEvent(trackingEvents.WORK_ORDER_SUPPORT_CLICKED);
    navigation.navigate('WorkOrderEmergency');
  }
  return (
    hasNumber && (
      <Touchable hitSlop={appStyles.size.textHitSlop} onPress={open}>
        <Text style={isSmall ? styles.small : styles.text}>Need Help Now?</Text>
      </Touchable>
    )
  );
}

const { text, theme } = appStyles;
const styles = createThemedStyles({
  text: { ...text.label, color: theme.primaryText, textAlign: 'center' },
  small: { ...text.small, textAlign: 'center' },
});
