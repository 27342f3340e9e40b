import type { RegistrationType } from '@/vocabulary/appConstants';
import type { Kind } from './createKind';
import { pet } from './pet';
import { vehicle } from './vehicle';
import { visitor } from './visitor';

export type { Files, Kind, Owner, Registration } from './createKind';

/** Tabs and menus show them in this order. */
export const kinds: Readonly<Record<RegistrationType, Kind>> = { pet, vehicle, visitor };
