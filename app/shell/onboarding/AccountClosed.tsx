import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { config } from '@core/config';
import { browser } from '@core/services/browser';
import { NameLogo } from '@/components/cards/Logo';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';

const Link = ({ url }: { url: string }) => (
  <UnderlinedTextButton text={url} containerStyle={styles.link} onPress={() => browser.open(url)} />
);

/** Tells residents that their account was closed. */
export default function AccountClosed() {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + space.xl, paddingBottom: bottom + space.l },
      ]}
    >
      <NameLogo height={0.15 * dimension.fullHeight} />
      <View style={styles.block}>
        <Text role="heading" style={styles.title}>
          Account Deactivated
        </Text>
        <Text style={styles.text}>Your account has been successfully deactivated</Text>
      </View>
      <View style={styles.block}>
        <Text style={styles.text}>
          If you would like to register a new account to a different property, please visit your management
          company’s website or
        </Text>
        <Link url={config.WEBSITE_URL} />
        <Text style={styles.text}> to register.</Text>
      </View>
      <View style={[styles.block, styles.bottom]}>
        <Text style={styles.strong}>Need Assistance Contact Us!</Text>
        <Text style={styles.text}>Call Toll Free: {config.SUPPORT_PHONE}</Text>
        <Link url={config.SUPPORT_URL} />
      </View>
    </ScrollView>
  );
}

const { dimension, space, text } = appStyles;

const styles = createThemedStyles({
  screen: { backgroundColor: appStyles.color.screenBg },
  content: { flexGrow: 1, alignItems: 'center', gap: space.xl, paddingHorizontal: 0.1 * dimension.fullWidth },
  block: { alignItems: 'center', gap: space.s },
  bottom: { marginTop: 'auto' },
  title: { ...text.screenTitle, ...text.strong, textAlign: 'center' },
  text: { ...text.body, textAlign: 'center' },
  strong: { ...text.body, ...text.strong, textAlign: 'center' },
  link: { alignSelf: 'center' },
});
