import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { tracker } from '@core/services/tracker';
import { TabView } from '@/components/screens/TabView';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import { type WorkOrderParams, workOrderTabIndexes } from '../routes';
import { WorkOrder } from './form/WorkOrder';
import { WorkOrderHistory } from './WorkOrderHistory';

const routes = [
  { key: 'submit', title: 'submit new' },
  { key: 'history', title: 'history' },
];

export function WorkOrderTabBar({ route }: NativeStackScreenProps<WorkOrderParams, 'WorkOrder'>) {
  return (
    <TabView
      index={route.params?.WORK_ORDER_TAB_INDEX ?? workOrderTabIndexes.SUBMIT}
      routes={routes}
      onTabPress={({ route: { key } }) => {
        if (key === 'history') tracker.logEvent(trackingEvents.WORK_ORDER_HISTORY_CLICKED);
      }}
      renderScene={({ route: { key }, focused, jumpTo }) =>
        key === 'submit' ? (
          <WorkOrder onSubmit={() => jumpTo('history')} />
        ) : (
          <WorkOrderHistory focused={focused} />
        )
      }
    />
  );
}
