import { View } from 'react-native';
import { tracker } from '@core/services/tracker';
import { string } from '@core/utils/string';
import { ActionButton } from '@/components/buttons/ActionButton';
import { TabView } from '@/components/screens/TabView';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import { kinds } from '../kinds';
import { getEvent, track } from '../parts/track';
import { RegistrationTab } from './RegistrationTab';

export function RegistrationContainer() {
  const settings = useAppSelector(setupSelector.getSettings);
  const offered = Object.values(kinds).filter(({ type }) => settings[`${type}_registration`]);
  return (
    <View style={styles.screen}>
      <TabView
        routes={offered.map((kind) => ({ key: kind.plural, title: kind.plural, kind }))}
        onTabPress={({ route }) => track(route.kind.type, 'CLICKED')}
        renderScene={({ route }) => <RegistrationTab kind={route.kind} />}
      />
      <ActionButton
        reachesEdge
        onPress={(isOpen) => isOpen && tracker.logEvent(trackingEvents.REG_NEW_REG_CLICKED)}
        actionButtonItems={offered.map(({ type, icon }) => ({
          title: `Add ${string.capitalizeFirstLetter(type)}`,
          icon: `${icon}-outline` as const,
          trackingEvent: getEvent(type, 'ADD_CLICKED'),
          routeName: 'CreateRegistration',
          params: { registrationType: type },
        }))}
      />
    </View>
  );
}

const styles = { screen: { flex: 1, backgroundColor: appStyles.color.screenBg } };
