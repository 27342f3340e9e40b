import type { ReactElement } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { homeScreenLayout } from '@/navigation/screenLayout';
import { useAppSelector } from '@/store/hooks';
import { useFirstSight } from './parts/useFirstSight';
import { ChecklistInstructions } from './entry/ChecklistInstructions';
import type { ChecklistParams } from './routes';
import { mimoSelector } from './state/info/selectors';

const ListRooms = lazyScreen(() => import('./rooms/ListRooms'));
const CheckListSummary = lazyScreen(() => import('./signing/CheckListSummary'));
const ESignature = lazyScreen(() => import('./signing/ESignature'));
const ChecklistSuccess = lazyScreen(() => import('./signing/ChecklistSuccess'));
const MimoWorkOrder = lazyScreen(() => import('./followUp/MimoWorkOrder'));

const Stack = createNativeStackNavigator<ChecklistParams>();

/**
 * Prevents a checklist from being changed or signed again after it was handed in: a browser's "back" still leads to
 * these screens. If another device hands it in while a screen is open, the screen stays, and saving shows a message.
 */
function UnlessHandedIn({ children }: { children: ReactElement }) {
  const { checklistStatus } = useAppSelector(mimoSelector.getChecklistInfo) ?? {};
  const isHandedIn = useFirstSight(checklistStatus === 'Completed');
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
