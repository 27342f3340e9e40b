import { DateTime } from 'luxon';
import type { AmenityUserSettings, Facility } from '@core/api/types';

/** An agreement counts for a year, and only while the waiver is the same. */
function hasSignedWaiver({ facilityUuid, currentWaiverUuid }: Facility, settings: AmenityUserSettings) {
  const signed = settings.signedWaivers?.[facilityUuid];
  return (
    !!signed &&
    signed.waiverUuid === currentWaiverUuid &&
    DateTime.fromISO(signed.signedOn) > DateTime.now().minus({ years: 1 })
  );
}

export function isWaiverNeeded(facility: Facility, settings: AmenityUserSettings): boolean {
  const { waiverRequired } = facility;
  return (
    waiverRequired === 'everyTime' || (waiverRequired === 'annual' && !hasSignedWaiver(facility, settings))
  );
}

export const getWaiverAddress = ({ waiverDocs, currentWaiverUuid }: Facility): string | undefined =>
  waiverDocs?.find(({ waiverUuid }) => waiverUuid === currentWaiverUuid)?.url;
