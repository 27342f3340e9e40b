import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { homeScreenLayout } from '@/navigation/screenLayout';
import { ChecklistInstructions } from './entry/ChecklistInstructions';
import type { ChecklistParams } from './routes';

const ListRooms = lazyScreen(() => import('./rooms/ListRooms'));
const CheckListSummary = lazyScreen(() => import('./signing/CheckListSummary'));
const ESignature = lazyScreen(() => import('./signing/ESignature'));
const ChecklistSuccess = lazyScreen(() => import('./signing/ChecklistSuccess'));
const MimoWorkOrder = lazyScreen(() => import('./followUp/MimoWorkOrder'));

const Stack = createNativeStackNavigator<ChecklistParams>();

/** Each header's title names the screen that its arrow leads back to. */
export default function ChecklistNavigator() {
  return (
    <Stack.Navigator screenLayout={homeScreenLayout}>
      <Stack.Screen
        name="ChecklistInstructions"
        component={ChecklistInstructions}
        options={titledHeader('', 'My Property')}
      />
      <Stack.Screen
        name="ListRooms"
        component={ListRooms}
        options={titledHeader('', 'Checklist Instructions')}
      />
      <Stack.Screen name="CheckListSummary" component={CheckListSummary} options={{ headerShown: false }} />
      <Stack.Screen name="ESignature" component={ESignature} options={titledHeader('')} />
      <Stack.Screen name="ChecklistSuccess" component={ChecklistSuccess} options={titledHeader('', '')} />
      <Stack.Screen
        name="MimoWorkOrder"
        component={MimoWorkOrder}
        options={titledHeader('', 'E-signature')}
      />
    </Stack.Navigator>
  );
}
