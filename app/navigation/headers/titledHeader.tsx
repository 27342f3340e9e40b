import { View } from 'react-native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { appStyles } from '@/theme';
import { barTitleSize } from '@/theme/font';
import { headerEdge } from './edge';
import { getCommonHeaderStyle } from './headerStyles';

/** What the headers of all stacks have in common. */
export const getCommonHeaderOptions = (): NativeStackNavigationOptions => ({
  headerShown: true,
  headerStyle: getCommonHeaderStyle(),
  headerShadowVisible: false,
  headerBackVisible: false,
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
});

/** A header with a back button, and either a title or a text for the button. */
export const titledHeader = (title: string, back = title ? '' : 'Back'): NativeStackNavigationOptions => ({
  ...getCommonHeaderOptions(),
  title,
  headerTitle: title || (() => null), // an empty text would still count as a heading
  headerTitleAlign: 'left',
  headerTitleStyle: {
    ...appStyles.text.sectionTitle,
    fontSize: barTitleSize(title),
    color: appStyles.theme.getPrimaryDark25(),
  },
  headerLeft: () => (
    <View style={{ marginLeft: headerEdge.button }}>
      <HeaderBackButton hasText={!!back} text={back || undefined} />
    </View>
  ),
});
