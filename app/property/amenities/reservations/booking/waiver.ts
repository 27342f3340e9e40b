import { DateTime } from 'luxon';
import type { AmenityUserSettings, Facility } from '@core/api/types';

/** A signature is valid for a year, and only for the current version of the waiver. */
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
