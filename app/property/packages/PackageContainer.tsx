import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { api } from '@core/api';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { ScreenFailure } from '@/navigation/ScreenFailure';
import { useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import type { PackagesParams } from '../routes';
import { Package } from './Package';

export default function PackageContainer({ route }: NativeStackScreenProps<PackagesParams, 'Package'>) {
  const { packageId } = route.params;
  const { data, isFetching, isRefetching, refetch } = useServerData(
    () => api.getSinglePackage(packageId),
    appMessages.failedToFetchSinglePackage,
  );
  if (isFetching || (isRefetching && !data)) return <JumpingDots />;
  return data ? <Package data={data} /> : <ScreenFailure onRetry={refetch} />;
}
