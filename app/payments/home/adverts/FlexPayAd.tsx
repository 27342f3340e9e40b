import { Text } from 'react-native';
import { navigation } from '@core/services/navigation';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { LearnMoreBtn } from '../../parts/AdButtons';
import { AdStrip } from '../../parts/AdStrip';

export const FlexPayAd = ({ accentColor }: { accentColor?: string }) => (
  <AdStrip
    accentColor={accentColor}
    button={
      <Touchable hitSlop={appStyles.size.hitSlop} onPress={() => navigation.navigate('FlexPay')}>
        <LearnMoreBtn />
      </Touchable>
    }
  >
    <Text style={styles.title}>Best Egg | Flexible Rent</Text>
    <Text style={styles.text}>Split your balance into multiple payments over the month</Text>
  </AdStrip>
);

const { text } = appStyles;
const styles = createThemedStyles({ title: { ...text.label, ...text.strong }, text: text.caption });
