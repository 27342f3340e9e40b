import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { ScreenFailure } from '@/navigation/ScreenFailure';
import { useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import type { PackagesParams } from '../routes';
import { Package } from './Package';

/** The screen has no header: each of its states draws a back button. */
export default function PackageContainer({ route }: NativeStackScreenProps<PackagesParams, 'Package'>) {
  const { packageId } = route.params;
  const { data, error, refetch } = useServerData(
    () => api.getSinglePackage(packageId),
    appMessages.failedToFetchSinglePackage,
  );
  if (data) return <Package data={data} />;
  return error ? <ScreenFailure onRetry={refetch} /> : <JumpingDots />;
}
