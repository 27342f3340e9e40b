import { Text } from 'react-native';
import { browser } from '@core/services/browser';
import { tracker } from '@core/services/tracker';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { grouponUrl } from '@/vocabulary/appConstants';
import { grouponAction } from '../state/actions';
import { grouponSelector } from '../state/selectors';
import { createCardsScreen } from './createCardsScreen';
import { WideCard } from './WideCard';

type Deal = NonNullable<ReturnType<typeof grouponSelector.getGrouponDeals>>[number];

function GrouponCard({ id, title, description, image, redirectUrl }: Deal) {
  function openLink() {
    tracker.logEvent('MARKETPLACE_LOCAL_DEAL_CARD_CLICKED', { id, title, redirectUrl });
    browser.open(redirectUrl, false);
  }
  return (
    <WideCard
      image={image}
      imageFit="cover"
      title={title}
      description={description}
      banner="GO"
      onPress={openLink}
    />
  );
}

const PoweredBy = () => (
  <Touchable role="link" onPress={() => browser.open(grouponUrl, false)} style={styles.partner}>
    <Text style={styles.small}>powered by</Text>
    <Text style={styles.name}>GROUPON</Text>
  </Touchable>
);

/** Deals of shops and restaurants nearby. */
export default createCardsScreen(
  {
    fetch: grouponAction.fetchGroupon,
    get: grouponSelector.getGrouponDeals,
    isFetching: grouponSelector.isFetchingDeals,
    hasFailed: grouponSelector.hasFailed,
  },
  GrouponCard,
  { renderHeader: PoweredBy },
);

const { text, theme, touchTarget } = appStyles;
const styles = createThemedStyles({
  partner: { minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  small: text.caption,
  name: { ...text.rowTitle, ...text.strong, color: theme.accentDark25 },
});
