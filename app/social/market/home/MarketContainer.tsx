import { ScrollView, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { browser } from '@core/services/browser';
import { tracker } from '@core/services/tracker';
import { IntroImage } from '@/components/cards/IntroImage';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import { alexaDevicesUrl } from '@/vocabulary/appConstants';
import type { MarketParams } from '../routes';
import { AdCard } from './AdCard';
import { GenericCard } from './GenericCard';
import { getSections, lacksHub, type Section } from './sections';

/** Has a card for each part of the marketplace that the property has switched on. */
export function MarketContainer({ navigation }: NativeStackScreenProps<MarketParams, 'Market'>) {
  const settings = useAppSelector(setupSelector.getSettings);
  const [firstName] = useAppSelector(authSelector.getUserName).split(' ');

  function open({ screen, event }: Section) {
    if (screen === 'Store' && lacksHub(settings)) return navigation.navigate('DeviceStoreWarning');
    tracker.logEvent(event);
    navigation.navigate(screen);
  }
  function openAmazonSite() {
    tracker.logEvent('MARKETPLACE_BUY_ALEXA_CTA_CLICKED');
    browser.open(alexaDevicesUrl);
  }

  return (
    <ScrollView style={styles.screen}>
      <IntroImage
        image={require('@/assets/images/market_intro.png')}
        text={firstName ? `${firstName}, Get More With Tolva!` : 'Get More With Tolva!'}
        imageStyle={styles.image}
      />
      <View style={styles.cards}>
        <AdCard
          description={'Make it even easier to turn off your lights.\nHave Alexa do it!'}
          actionText="Buy One Now!"
          onPress={openAmazonSite}
        />
        {getSections(settings).map((section) => (
          <GenericCard key={section.screen} {...section} onPress={() => open(section)} />
        ))}
      </View>
    </ScrollView>
  );
}

const { color, dimension, space } = appStyles;
const styles = {
  screen: { flex: 1, backgroundColor: color.screenBg },
  image: { height: 0.18 * dimension.fullHeight },
  cards: { alignItems: 'center', gap: space.l, paddingTop: space.m, paddingBottom: space.xl },
} as const;
