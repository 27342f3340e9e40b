import { Text, View } from 'react-native';
import { ScrollViewWithAnimatedHeader } from '../parts/ScrollViewWithAnimatedHeader';
import { appStyles, createThemedStyles } from '@/theme';
import { CashPicture } from './CashPicture';
import { Nav } from './Nav';

/** For residents whose payments the property has disabled. */
export const CashPayDisabled = () => (
  <ScrollViewWithAnimatedHeader renderHeader={() => <Nav backButtonText="Pay With cash" />}>
    <CashPicture>
      <Text role="heading" style={styles.title}>
        Payments Disabled
      </Text>
      <View style={styles.texts}>
        <Text style={styles.note}>Please note:</Text>
        <Text style={styles.text}>
          You are unable to make cash payments at this time. Your transaction history will still be available,
          but payments of any type have been disabled for your account.
        </Text>
        <Text style={styles.text}>
          Please contact your management company with questions regarding your account status.
        </Text>
      </View>
    </CashPicture>
  </ScrollViewWithAnimatedHeader>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  title: text.dialogTitle,
  texts: { gap: space.m },
  note: { ...text.body, ...text.strong },
  text: text.body,
});
