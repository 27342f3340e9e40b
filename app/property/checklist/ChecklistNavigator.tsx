import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ComingSoon } from '@/navigation/ComingSoon';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { WhenHomeIsKnown } from '../WhenHomeIsKnown';
import type { ChecklistParams } from './routes';

const ListRooms = lazyScreen(() => import('./rooms/ListRooms'));

const Stack = createNativeStackNavigator<ChecklistParams>();

/** The move-in inspection, from the terms to the signature. Each header names the place that its arrow leads to. */
export default function ChecklistNavigator() {
  return (
    <Stack.Navigator screenLayout={(props) => <WhenHomeIsKnown>{screenLayout(props)}</WhenHomeIsKnown>}>
      <Stack.Screen
        name="ChecklistInstructions"
        component={ComingSoon}
        options={titledHeader('', 'My Property')}
      />
      <Stack.Screen
        name="ListRooms"
        component={ListRooms}
        options={titledHeader('', 'Checklist Instructions')}
      />
      <Stack.Screen name="CheckListSummary" component={ComingSoon} options={{ headerShown: false }} />
      <Stack.Screen name="ESignature" component={ComingSoon} options={titledHeader('')} />
      <Stack.Screen name="ChecklistSuccess" component={ComingSoon} options={titledHeader('', '')} />
      <Stack.Screen name="MimoWorkOrder" component={ComingSoon} options={titledHeader('', 'E-signature')} />
    </Stack.Navigator>
  );
}
