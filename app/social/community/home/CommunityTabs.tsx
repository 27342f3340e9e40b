import { TabView } from '@/components/screens/TabView';
import { EventsContainer } from '../events/EventsContainer';
import { Posts } from '../posts/Posts';

const tabs = [
  { key: 'posts', title: 'posts' },
  { key: 'events', title: 'events' },
];

/** Posts and events of the property's residents and staff. */
export const CommunityTabs = () => (
  <TabView
    routes={tabs}
    swipeEnabled={false}
    renderScene={({ route, focused }) =>
      route.key === 'posts' ? <Posts focused={focused} /> : <EventsContainer focused={focused} />
    }
  />
);
