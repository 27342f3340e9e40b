import { autopays } from './autopay';
import { balance } from './balance';
import { creditReporting } from './creditReporting';
import { flexibleRent } from './flexRent';
import { history } from './history';
import { methods } from './methods';

/**
 * The requests to the payments service. They aren't part of `api`, so that their queries load only with the payment
 * screens. Each resolves to the value of its root field, without nulls.
 */
export const payments = {
  ...balance,
  ...methods,
  ...autopays,
  ...history,
  ...creditReporting,
  ...flexibleRent,
};
