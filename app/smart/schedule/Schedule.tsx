import { TabView } from '@/components/screens/TabView';
import { Settings } from './Settings';
import { Type } from './Type';

const routes = [
  { key: 'type', title: 'type' },
  { key: 'settings', title: 'settings' },
];

export default function Schedule() {
  return <TabView routes={routes} sceneMap={{ type: Type, settings: Settings }} />;
}
