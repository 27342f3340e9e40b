import type { MobileSettings, PropertyItemName, PropertyItems } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { number } from '@core/utils/number';
import { featureFlags } from '@/vocabulary/appConstants';
import { testIds } from '@/vocabulary/testIds';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';
import { workOrderTabIndexes } from '../routes';

/** A tile of the portal. */
export type PortalAction = {
  title: string;
  /** The title's test identifier. The tiles themselves all have the same one. */
  titleId?: string;
  onPress: () => void;
  /** The lowest comes first. */
  priority: number;
  /** The word before the count. */
  status?: string;
  statusCount?: number;
};

type Inputs = {
  settings: MobileSettings;
  /** The feature flag that chooses between the two amenity features. */
  amenityFlag: string;
  items: PropertyItems;
  workOrderCount: number | string;
  daysUntilDue: number | undefined;
  openPaymentSite: () => void;
};

type Candidate = {
  title: string;
  titleId?: string;
  isOn: boolean | undefined;
  /** The property's setting that holds the priority. A tile for which it holds none stands above all others. */
  item?: PropertyItemName;
  /** For a tile without `item`. */
  priority?: number;
  event: TrackingEvent;
  open: () => void;
  status?: [word: string, count: number | string | undefined];
};

export function getRegistrationText(settings: MobileSettings): string {
  const kinds = [
    settings.pet_registration && 'Pets',
    settings.vehicle_registration && 'Vehicles',
    settings.visitor_registration && 'Visitors',
  ].filter(Boolean);
  return kinds.join(', ').replace(/, (\w+)$/, ' and $1');
}

export const compareActions = (a: PortalAction, b: PortalAction) => Math.sign(a.priority - b.priority);

/** The tiles that the resident's settings enable, in the property's order. */
export function getActions({ settings, amenityFlag, items, ...props }: Inputs): PortalAction[] {
  const registrations = getRegistrationText(settings);
  const candidates: Candidate[] = [
    {
      title: 'Building Access Code',
      isOn: settings.access_code,
      item: 'access_code',
      event: 'ACCESS_CODE_CLICKED',
      open: () => navigation.navigate('AccessCode'),
    },
    {
      title: 'Maintenance',
      titleId: testIds.myPropertyTab.MAINTENANCE_BTN,
      isOn: settings.work_order,
      item: 'work_order',
      event: 'WORK_ORDER_CLICKED',
      open: () => navigation.navigate('WorkOrder', { WORK_ORDER_TAB_INDEX: workOrderTabIndexes.SUBMIT }),
      status: ['requests', props.workOrderCount],
    },
    {
      title: 'Payments',
      isOn: settings.payment,
      item: 'payment',
      event: 'PAYMENTS_CLICKED',
      open: settings.native_payment ? () => navigation.navigate('Payments') : props.openPaymentSite,
      status: settings.native_payment ? undefined : ['due in', props.daysUntilDue],
    },
    {
      title: 'Amenities',
      isOn: settings.reservation && amenityFlag === featureFlags.AMENITY_RESERVATION_LEGACY,
      item: 'reservation',
      event: 'AMENITIES_CLICKED',
      open: () => navigation.navigate('AmenitiesReserve'),
    },
    {
      title: 'Amenities',
      isOn: settings.amenities && amenityFlag === featureFlags.AMENITY_RESERVATION_NEW,
      item: 'amenities',
      event: 'AMENITIES_CLICKED',
      open: () => navigation.navigate('AmenitiesNew'),
    },
    {
      title: registrations,
      isOn: !!registrations,
      item: 'registration',
      event: 'REG_CLICKED',
      open: () => navigation.navigate('Registration'),
    },
    {
      title: 'FAQs',
      isOn: true,
      priority: 100,
      event: 'PROPERTY_DOCUMENTS_CLICKED',
      open: () => navigation.navigate('Documents'),
    },
  ];
  return candidates
    .filter(({ isOn }) => isOn)
    .map(({ title, titleId, item, priority, event, open, status }) => ({
      title,
      titleId,
      priority: priority ?? (item && items[item]?.priority) ?? -1,
      onPress() {
        tracker.logEvent(event);
        open();
      },
      ...(status && number.isNumeric(status[1]) && { status: status[0], statusCount: Number(status[1]) }),
    }))
    .sort(compareActions);
}
