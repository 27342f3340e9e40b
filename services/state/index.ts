import { seedAmenities } from './amenities';
import { seedChat } from './chat';
import { seedChecklists } from './checklist';
import { seedCommunity } from './community';
import { seedFacilities } from './facilities';
import { seedHomes } from './homes';
import { seedInspections } from './inspection';
import { seedMarket } from './market';
import { seedPackages } from './packages';
import { seedPartners } from './partners';
import { seedPayments } from './payments';
import { seedPeople } from './people';
import { seedSmartHomes } from './smartHomes';
import { seedRegistrations } from './registrations';
import { seedWorkOrders } from './workOrders';

/** A small property with its residents. Plain data: `/__dev/state` shows and changes all of it. */
export const seed = () => ({
  ...seedPeople(),
  ...seedHomes(),
  ...seedSmartHomes(),
  ...seedMarket(),
  ...seedCommunity(),
  ...seedAmenities(),
  ...seedFacilities(),
  ...seedPayments(),
  ...seedPartners(),
  ...seedWorkOrders(),
  ...seedRegistrations(),
  ...seedPackages(),
  ...seedChecklists(),
  ...seedInspections(),
  ...seedChat(),
});
export type State = ReturnType<typeof seed>;
