import { autopays } from './autopay';
import { balance } from './balance';
import { creditReporting } from './creditReporting';
import { flexibleRent } from './flexRent';
import { history } from './history';
import { methods } from './methods';

/**
 * The operations of the payments service, one for each of its root fields. They aren't part of `api`, so that their
 * documents load with the payments. An operation gives the answer itself, in which nothing is null.
 */
export const payments = {
  ...balance,
  ...methods,
  ...autopays,
  ...history,
  ...creditReporting,
  ...flexibleRent,
};
