import { expo } from '../../../../app.json';
import type { AppInfo } from './appInfo';

export const appInfo: AppInfo = { version: expo.version, build: '', id: expo.android.package };
