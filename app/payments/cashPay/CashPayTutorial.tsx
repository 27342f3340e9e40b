import { type ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { EndSpace } from '@core/views/lists/EndSpace';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { TabView } from '@/components/screens/TabView';
import { appStyles, createThemedStyles } from '@/theme';

const tabs = [
  { key: 'payment', title: 'how to pay' },
  { key: 'location', title: 'find locations' },
];

type Props = { show: boolean; onHide: () => void };

/** Explains how to pay rent at a store, and how to find one. */
export const CashPayTutorial = ({ show, onHide }: Props) => (
  <BottomSheet isVisible={show} onBackdropPress={onHide} propagateSwipe contentContainerStyle={styles.sheet}>
    <Text role="heading" style={styles.title}>
      How to use Cash Pay
    </Text>
    <View style={styles.tabs}>
      <TabView
        routes={tabs}
        renderScene={({ route }) =>
          route.key === 'payment' ? <HowToPay /> : <HowToFindLocations onLeave={onHide} />
        }
      />
    </View>
  </BottomSheet>
);

const HowToPay = () => (
  <Explanation icon="storefront-outline" title="Money Center Payment">
    <Text style={styles.text}>
      When visiting a location that consists of, or offers a Money Center services desk, you will use the
      Account ID at the bottom of the screen to allow the agent to identify your payment account. You can then
      use the “Agent Instructions” button at the bottom of your Digital Cash Pay Card to launch a set of
      instructions that the agent can use to complete your payment.
    </Text>
    <Text style={styles.text}>
      If your property management company has provided a balance due, it will display at the top of the page.
    </Text>
  </Explanation>
);

function HowToFindLocations({ onLeave }: { onLeave: () => void }) {
  function onFindLocationPress() {
    onLeave();
    navigation.navigate('CashPayFindLocations');
  }
  return (
    <Explanation icon="location-outline" title="Find a Location">
      <Text style={styles.text}>
        To Locate an establishment that offers Cash Pay services, simply use the “Find a Location” button on
        your Digital Cash Pay Card. From the search page, enter a zipcode, a radius of how far you are willing
        to travel, and choose which service you are looking for, Money Center or In-Lane Checkout. You will be
        returned a list of results with contact information, directions, and hours of operation.
      </Text>
      <UnderlinedTextButton
        text="Find a Location"
        onPress={onFindLocationPress}
        containerStyle={styles.link}
      />
    </Explanation>
  );
}

type ExplanationProps = { icon: IconName; title: string; children: ReactNode };

const Explanation = ({ icon, title, children }: ExplanationProps) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.explanation}>
    <View style={styles.picture}>
      <Icon name={icon} size={40} color={appStyles.theme.getPrimaryText()} />
    </View>
    <Text role="heading" style={styles.subtitle}>
      {title}
    </Text>
    {children}
    <EndSpace />
  </ScrollView>
);

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  sheet: { paddingBottom: 0 },
  title: { ...text.sectionTitle, marginBottom: space.m, textAlign: 'center' },
  tabs: {
    flexShrink: 1,
    height: 0.65 * dimension.fullHeight,
    borderTopWidth: appStyles.size.thinLine,
    borderColor: theme.line2,
  },
  explanation: { paddingVertical: space.l, gap: space.m },
  picture: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 80,
    height: 80,
    borderRadius: 40,
    backgroundColor: theme.accentLight15,
  },
  subtitle: { ...text.rowTitle, textAlign: 'center' },
  text: text.body,
  link: { alignSelf: 'center', marginTop: space.s },
});
