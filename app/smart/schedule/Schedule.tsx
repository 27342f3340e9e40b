import { useFocusEffect } from '@react-navigation/native';
import { TabView } from '@/components/screens/TabView';
import { useAppDispatch } from '@/store/hooks';
import { unitAction } from '@/store/unit/actions';
import { Settings } from './Settings';
import { Type } from './Type';

const routes = [
  { key: 'type', title: 'type' },
  { key: 'settings', title: 'settings' },
];

/** Others at home change the schedule too, so it is read at each visit. */
export default function Schedule() {
  const dispatch = useAppDispatch();
  useFocusEffect(() => void dispatch(unitAction.refreshUnit()));
  return <TabView routes={routes} sceneMap={{ type: Type, settings: Settings }} />;
}
