import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import { browser } from '@core/services/browser';
import { tracker } from '@core/services/tracker';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';
import { cardFrame } from '../parts/cardFrame';
import { amenitiesAction } from '../state/actions';
import { amenitiesSelector } from '../state/selectors';
import { createCardsScreen } from './createCardsScreen';
import { SmallBanner } from './SmallBanner';

type Discount = NonNullable<ReturnType<typeof amenitiesSelector.getAmenities>>[number];

/** Partners with a tracking event of their own. */
const partnerEvents = new Map<string | undefined, TrackingEvent>([
  ['Rover', 'MARKETPLACE_ROVER_REDEEM_CARD_CLICKED'],
  ['Optikal Care', 'MARKETPLACE_OPTIKAL_REDEEM_CARD_CLICKED'],
  ['SingleCare', 'MARKETPLACE_SINGLECARE_REDEEM_CARD_CLICKED'],
  ['Saatva Mattress', 'MARKETPLACE_SAATVA_REDEEM_CARD_CLICKED'],
  ['Unpakt', 'MARKETPLACE_UNPAKT_REDEEM_CARD_CLICKED'],
]);

function ServiceCard({ id, title, category, discountDesc, image, redirectUrl }: Discount) {
  const [isPressed, setPressed] = useState(false);
  function openLink() {
    const event = partnerEvents.get(title) ?? 'MARKETPLACE_RES_DISCOUNT_CARD_CLICKED';
    tracker.logEvent(event, { id, title, redirectUrl });
    browser.open(redirectUrl);
  }
  return (
    <View style={styles.cell}>
      <Touchable
        onPress={openLink}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        accessibilityLabel={[title, discountDesc].filter(Boolean).join(', ')}
        style={styles.card}
      >
        <Image source={{ uri: image }} resizeMode="contain" style={styles.image} />
        <View style={styles.texts}>
          <Text style={styles.category}>{category}</Text>
          <Text style={styles.title} numberOfLines={2 * appStyles.oneLine}>
            {title}
          </Text>
        </View>
      </Touchable>
      {!!discountDesc && (
        <View style={styles.corner}>
          <SmallBanner text={discountDesc} style={{ opacity: isPressed ? 0.6 : 1 }} />
        </View>
      )}
    </View>
  );
}

const { dimension, fontScale, space, text, theme } = appStyles;
/** Large text needs the whole width. */
const COLUMNS = fontScale > 1.3 ? 1 : 2;
const { width: _, ...frame } = cardFrame;
const styles = createThemedStyles({
  grid: { padding: space.s },
  cell: { flex: 1, padding: space.s, paddingTop: space.l },
  card: { ...frame, flex: 1, gap: space.s },
  image: { width: '100%', height: 0.16 * dimension.fullHeight },
  texts: { gap: 2, paddingTop: space.s, borderTopWidth: 1, borderColor: theme.background },
  category: { ...text.tag, color: theme.primaryText },
  title: text.label,
  /** As wide as the card, so that a long discount text stays inside. */
  corner: {
    position: 'absolute',
    top: space.s,
    left: space.s,
    right: space.s,
    alignItems: 'flex-end',
    pointerEvents: 'none',
  },
});

/** Discounts of other businesses for residents. */
export default createCardsScreen(
  {
    fetch: amenitiesAction.fetchAmenities,
    get: amenitiesSelector.getAmenities,
    isFetching: amenitiesSelector.isFetchingAmenities,
    hasFailed: amenitiesSelector.hasFailed,
  },
  ServiceCard,
  { numColumns: COLUMNS, contentContainerStyle: styles.grid },
);
