import type { ReactNode } from 'react';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import type { ChatParams, NotificationsParams } from '../routes';
import { DismissNotificationContainer } from './DismissNotificationContainer';

const NotificationContainer = lazyScreen(() => import('./NotificationContainer'));
const NotificationHistoryContainer = lazyScreen(() => import('./NotificationHistoryContainer'));

export const Stack = createNativeStackNavigator<ChatParams & NotificationsParams>();

/** The screens around notifications. Its children are the stack's first screens. */
export const NotificationStack = ({ children }: { children: ReactNode }) => (
  <>
    <Stack.Navigator screenLayout={screenLayout}>
      {children}
      <Stack.Screen name="Notification" component={NotificationContainer} options={titledHeader('Message')} />
      <Stack.Screen
        name="NotificationHistory"
        component={NotificationHistoryContainer}
        options={titledHeader('History')}
      />
    </Stack.Navigator>
    <DismissNotificationContainer />
  </>
);
