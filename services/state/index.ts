import { seedHomes } from './homes';
import { seedMarket } from './market';
import { seedPartners } from './partners';
import { seedPayments } from './payments';
import { seedPeople } from './people';

/** A small property with its residents. Plain data: `/__dev/state` shows and changes all of it. */
export const seed = () => ({
  ...seedPeople(),
  ...seedHomes(),
  ...seedMarket(),
  ...seedPayments(),
  ...seedPartners(),
});
export type State = ReturnType<typeof seed>;
