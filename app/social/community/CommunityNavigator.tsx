import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { CommunityTabs } from './home/CommunityTabs';
import { LikeHeaderRight } from './posts/LikeHeaderRight';
import type { CommunityParams } from './routes';

const SinglePost = lazyScreen(() => import('./posts/SinglePost'));
const SingleEvent = lazyScreen(() => import('./events/SingleEvent'));

const Stack = createNativeStackNavigator<CommunityParams>();

export default function CommunityNavigator() {
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="Community" component={CommunityTabs} options={getTabScreenNavigationOptions} />
      <Stack.Screen name="SingleEvent" component={SingleEvent} options={titledHeader('')} />
      <Stack.Screen
        name="SinglePost"
        component={SinglePost}
        options={({ route }) => ({
          ...titledHeader(''),
          headerRight: () => <LikeHeaderRight threadId={route.params.threadId} />,
        })}
      />
    </Stack.Navigator>
  );
}
