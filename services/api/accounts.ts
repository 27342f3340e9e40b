import type { CardKind, LinkedAccount, TermsType } from '@core/api/types';
import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import type { User } from '../state/people';

const parentOf = (user: User) => user.parent_id ?? user.id;

const linkedUsers = ({ user, world }: UserCall) =>
  Object.values(world.state.users).filter((other) => parentOf(other) === parentOf(user));

function linkedAccount({ world: { state } }: UserCall, user: User): LinkedAccount {
  const unit = state.units[user.unit_id ?? ''];
  return {
    user_id: user.id,
    is_parent_account: user.parent_id === undefined,
    property_name: state.properties[unit?.property_id ?? '']?.name,
    unit_name: unit?.name,
  };
}

function termsOf({ world: { state } }: UserCall, type: string | null) {
  const kind: TermsType = type === 'level_credit' ? type : 'resident';
  return state.terms[kind];
}

function pendingSurvey({ user, world: { state } }: UserCall, id: string) {
  const surveys = state.surveys[user.id] ?? [];
  if (!surveys.some((survey) => String(survey.id) === id))
    throw new Refusal(404, 'This survey is closed.', 'not_found');
  return { finish: () => (state.surveys[user.id] = surveys.filter((survey) => String(survey.id) !== id)) };
}

const isCardKind = (value: string | null): value is CardKind =>
  value === 'device' || value === 'service' || value === 'groupon';

export const accountRoutes = [
  resident.get('/resident/linked-accounts', (call) => {
    const users = linkedUsers(call);
    return { linked_accounts: users.length > 1 ? users.map((user) => linkedAccount(call, user)) : [] };
  }),

  resident.post('/resident/linked-accounts/log-as', (call) => {
    const wanted = textOf(call.body.linked_user_id);
    const user = linkedUsers(call).find(({ id }) => String(id) === wanted);
    if (!user || user.status === 'closed')
      throw new Refusal(403, 'Account has been deactivated.', 'forbidden');
    return { token: call.world.tokens.issue('login', user.id) };
  }),

  resident.get('/terms-and-conditions/latest', (call) => {
    const terms = termsOf(call, call.query.get('type'));
    return { latest_terms: terms, has_signed_latest_terms: call.user.accepted_terms.includes(terms.id) };
  }),

  resident.post('/terms-and-conditions/accept/:id', ({ user, world: { state } }, id) => {
    const terms = Object.values(state.terms).find((one) => String(one.id) === id);
    if (!terms) throw new Refusal(404, 'There are no such terms.', 'not_found');
    if (!user.accepted_terms.includes(terms.id)) user.accepted_terms.push(terms.id);
    return {};
  }),

  resident.get('/resident_surveys', ({ user, world: { state } }) => state.surveys[user.id] ?? []),

  resident.post('/resident_surveys/:id/dismiss', (call, id) => {
    pendingSurvey(call, id).finish();
    return {};
  }),

  resident.put('/resident_surveys/:id', (call, id) => {
    const survey = pendingSurvey(call, id);
    const rating = Number(call.query.get('rating'));
    if (!(rating >= 0 && rating <= 10))
      throw new Refusal(422, 'The rating must be from 0 to 10.', 'invalid_rating');
    survey.finish();
    return {};
  }),

  resident.get('/cards', ({ query, world: { state } }) => {
    const type = query.get('type');
    return isCardKind(type) ? state.cards[type] : [];
  }),
];
