import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

export type AppInfo = { version: string; build: string; id: string };

export const appInfo: AppInfo = {
  version: nativeApplicationVersion ?? '',
  build: nativeBuildVersion ?? '',
  id: applicationId ?? '',
};
