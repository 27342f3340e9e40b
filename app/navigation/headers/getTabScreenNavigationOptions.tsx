import { View } from 'react-native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { CustomHeader } from '@/components/screens/CustomHeader';
import { appStyles } from '@/theme';
import { AvatarButton } from './AvatarButton';
import { LinkedAccountsHeaderRight } from './LinkedAccountsHeaderRight';
import { PropertyBrandedHeader } from './PropertyBrandedHeader';
import { getCommonHeaderOptions } from './titledHeader';
import { TolvaHeaderRight } from './TolvaHeaderRight';

/** The header of a tab's first screen, under the app's own brand or the property's. */
export function getTabScreenNavigationOptions(): NativeStackNavigationOptions {
  const isDefault = appStyles.theme.isDefault();
  return {
    ...getCommonHeaderOptions(),
    headerTitleAlign: 'center',
    headerLeft: () => <AvatarButton />,
    headerTitle: () => (isDefault ? <CustomHeader /> : <PropertyBrandedHeader />),
    headerRight: () => (
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        {!isDefault && <TolvaHeaderRight />}
        <LinkedAccountsHeaderRight />
      </View>
    ),
  };
}
