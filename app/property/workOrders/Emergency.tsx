import { Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { communications } from '@core/services/communications';
import { misc } from '@core/utils/misc';
import { Touchable } from '@core/views/buttons/Touchable';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { BackgroundWithSection } from '../parts/BackgroundWithSection';
import { useHelpNumbers } from './NeedHelpLink';

/** A property with only one number shows it for all hours. */
export function Emergency() {
  const navigation = useNavigation();
  const { emergencyPhone, propertyPhone } = useHelpNumbers();
  const daytimePhone = emergencyPhone && propertyPhone;
  return (
    <BackgroundWithSection
      first={
        <>
          <Text role="heading" style={styles.title}>
            After-Hours Support
          </Text>
          <Text style={styles.text}>
            If you require after-hours emergency assistance, please call the number below and someone from the
            property maintenance team will be able to assist you
          </Text>
          <Phone number={emergencyPhone || propertyPhone} style={styles.number} />
          <Text style={styles.text}>
            <Text style={styles.strong}>If this is a life-threatening emergency,</Text>
            {'\n'}please call <Text style={styles.strong}>911</Text>
          </Text>
        </>
      }
      second={
        !!daytimePhone && (
          <>
            <Text role="heading" style={styles.title}>
              Daytime Support
            </Text>
            <Text style={styles.text}>
              If this is NOT an emergency, or it is occurring during regular office hours, please contact the
              management office at
            </Text>
            <Phone number={daytimePhone} style={styles.daytime} />
          </>
        )
      }
      button={<SolidButton text="Got It" onPress={navigation.goBack} />}
    />
  );
}

const Phone = ({ number, style }: { number: string; style: object }) => (
  <Touchable role="link" onPress={() => communications.phoneCall(number)} style={styles.phone}>
    <Text style={style}>{misc.formatPhoneNumber(number)}</Text>
  </Touchable>
);

const { space, text, theme, touchTarget } = appStyles;
const styles = createThemedStyles({
  title: { ...text.screenTitle, textAlign: 'center' },
  text: { ...text.body, textAlign: 'center' },
  strong: text.strong,
  number: { ...text.amount, color: theme.primaryText, textAlign: 'center' },
  daytime: { ...text.label, ...text.strong, color: theme.primaryText },
  phone: { minHeight: touchTarget, justifyContent: 'center', marginTop: -space.s },
});
