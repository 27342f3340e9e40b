import { View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { WayBack } from '@/navigation/WayBack';
import { useServerData } from '@/store/hooks/server';
import { appStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import type { PackagesParams } from '../routes';
import { Package } from './Package';

/** The screen has no header. `Package` has its own back button, and `WayBack` has one until the package is loaded. */
export default function PackageContainer({ route }: NativeStackScreenProps<PackagesParams, 'Package'>) {
  const { packageId } = route.params;
  const parcel = useServerData(() => api.getSinglePackage(packageId), appMessages.failedToFetchSinglePackage);
  return (
    <View style={styles.screen}>
      {!parcel.data && <WayBack />}
      <WhenLoaded answer={parcel} failure="The package could not be loaded.">
        {(data) => <Package data={data} />}
      </WhenLoaded>
    </View>
  );
}

const styles = { screen: { flex: 1, backgroundColor: appStyles.color.screenBg } };
