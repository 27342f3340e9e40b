import { browser } from '@core/services/browser';
import { tracker } from '@core/services/tracker';
import { storeAction } from '../state/actions';
import { storeSelector } from '../state/selectors';
import { createCardsScreen } from './createCardsScreen';
import { WideCard } from './WideCard';

type Device = NonNullable<ReturnType<typeof storeSelector.getMarketDevices>>[number];

function DeviceCard({ id, manufacturer, title, description, image, redirectUrl }: Device) {
  function openLink() {
    tracker.logEvent('MARKETPLACE_DEVICE_CARD_CLICKED', { id, title, redirectUrl });
    browser.open(redirectUrl);
  }
  return (
    <WideCard
      image={image}
      imageFit="contain"
      maker={manufacturer}
      title={title}
      description={description}
      banner="BUY"
      onPress={openLink}
    />
  );
}

/** Devices to buy, which need a hub in the home. */
export default createCardsScreen(
  {
    fetch: storeAction.fetchStore,
    get: storeSelector.getMarketDevices,
    isFetching: storeSelector.isFetchingDevices,
    hasFailed: storeSelector.hasFailed,
  },
  DeviceCard,
);
