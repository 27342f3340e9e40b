import type { ReactElement } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { homeScreenLayout } from '@/navigation/screenLayout';
import { useAppSelector } from '@/store/hooks';
import { ChecklistInstructions } from './entry/ChecklistInstructions';
import type { ChecklistParams } from './routes';
import { mimoSelector } from './state/info/selectors';

const ListRooms = lazyScreen(() => import('./rooms/ListRooms'));
const CheckListSummary = lazyScreen(() => import('./signing/CheckListSummary'));
const ESignature = lazyScreen(() => import('./signing/ESignature'));
const ChecklistSuccess = lazyScreen(() => import('./signing/ChecklistSuccess'));
const MimoWorkOrder = lazyScreen(() => import('./followUp/MimoWorkOrder'));

const Stack = createNativeStackNavigator<ChecklistParams>();

/** What was handed in isn't changed or signed again. In a browser, "back" leads here all the same. */
function UnlessHandedIn({ children }: { children: ReactElement }) {
  const isHandedIn = useAppSelector(mimoSelector.getChecklistInfo)?.checklistStatus === 'Completed';
  return isHandedIn ? <ChecklistSuccess /> : children;
}
const stepLayout = (props: { children: ReactElement }) => (
  <UnlessHandedIn>{homeScreenLayout(props)}</UnlessHandedIn>
);

/** Each header's title names the screen that its arrow leads back to. */
export default function ChecklistNavigator() {
  return (
    <Stack.Navigator screenLayout={homeScreenLayout}>
      <Stack.Screen
        name="ChecklistInstructions"
        component={ChecklistInstructions}
        options={titledHeader('', 'My Property')}
      />
      <Stack.Group screenLayout={stepLayout}>
        <Stack.Screen
          name="ListRooms"
          component={ListRooms}
          options={titledHeader('', 'Checklist Instructions')}
        />
        <Stack.Screen name="CheckListSummary" component={CheckListSummary} options={{ headerShown: false }} />
        <Stack.Screen name="ESignature" component={ESignature} options={titledHeader('')} />
      </Stack.Group>
      <Stack.Screen
        name="MimoWorkOrder"
        component={MimoWorkOrder}
        options={titledHeader('', 'E-signature')}
      />
      <Stack.Screen name="ChecklistSuccess" component={ChecklistSuccess} options={titledHeader('', '')} />
    </Stack.Navigator>
  );
}
