import { appInfo } from '../platform/appInfo';

export const deviceInfo = {
  getVersion: (): string => appInfo.version,
  /** "1.2.0.345": the version and its build. */
  getReadableVersion: (): string => [appInfo.version, appInfo.build].filter(Boolean).join('.'),
  getBundleId: (): string => appInfo.id,
};
