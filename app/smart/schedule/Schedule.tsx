import { TabView } from '@/components/screens/TabView';
import { useVisits } from '@/store/hooks/server';
import { unitAction } from '@/store/unit/actions';
import { Settings } from './Settings';
import { Type } from './Type';

const routes = [
  { key: 'type', title: 'type' },
  { key: 'settings', title: 'settings' },
];

/** Others at home change the schedule too, so it is read at each visit. */
export default function Schedule() {
  useVisits((ask) => ask(unitAction.refreshUnit()));
  return <TabView routes={routes} sceneMap={{ type: Type, settings: Settings }} />;
}
