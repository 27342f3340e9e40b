import type { AuthInfo, IdTokenProfile } from '@core/api/types';
import { completing } from '../addresses';
import { isRecord, textOf, type Fields } from '../http/body';
import { Refusal } from '../http/reply';
import { anyone, type Call } from '../http/routes';
import { opens, sealed } from '../passwords';
import { moment } from '../state/dates';
import type { User } from '../state/people';
import { lookUp } from '../state/records';
import { findUser, fullName } from './people';

const wrongPassword = () => new Refusal(401, 'Wrong e-mail or password.', 'invalid_credentials');
const linkExpired = () => new Refusal(401, 'This link has expired.', 'invalid_token');

function claims({ world: { state }, origin }: Call, user: User): IdTokenProfile {
  const unit = state.units[user.unit_id ?? ''];
  const profile: IdTokenProfile = {
    name: fullName(user),
    email: user.email,
    username: user.login,
    login: user.login,
    firstName: user.first_name,
    last_name: user.last_name,
    phone_number: user.phone_number,
    picture: user.picture,
    role: user.role,
    units: unit ? [unit.id] : [],
    properties: unit ? [unit.property_id] : [],
    system_metadata: { demo_user: false },
  };
  return JSON.parse(JSON.stringify(profile, completing(origin)));
}

/** The answer of every sign-in, sign-up and refresh. */
function authInfo(call: Call, user: User): AuthInfo {
  const { state, tokens } = call.world;
  if (user.status === 'not_migrated')
    throw new Refusal(403, 'This property is not served by the app yet.', 'user_not_migrated');
  if (user.status === 'closed') throw new Refusal(403, 'Account has been deactivated.', 'user_deactivated');
  if (user.unit_id === undefined) throw new Refusal(403, 'This account has no home.', 'no_unit');
  const property = state.properties[state.units[user.unit_id]?.property_id ?? ''];
  user.last_active_time = moment({});
  return {
    id: user.id,
    id_token: tokens.issue('id', user.id, claims(call, user)),
    refresh_token: tokens.issue('refresh', user.id),
    sendbird_token: tokens.issue('chat', user.id),
    sendbird_app_id: 'local',
    payment_token_info: {
      access_token: tokens.issue('payment', user.id),
      refresh_token: tokens.issue('refresh', user.id),
    },
    ...property?.branding,
  };
}

const userOf = ({ world }: Call, id: string | undefined): User => {
  const user = id === undefined ? undefined : world.state.users[id];
  if (!user) throw linkExpired();
  return user;
};

function withPassword(call: Call, { user_or_email, password, spoof_user_id }: Fields): User {
  const user = findUser(call.world.state, textOf(user_or_email));
  if (!user || !opens(textOf(password), user.password)) throw wrongPassword();
  const actsAs = textOf(spoof_user_id);
  if (!actsAs) return user;
  if (user.role !== 'property_staff')
    throw new Refusal(403, 'Only staff may act as a resident.', 'forbidden');
  const resident = lookUp(call.world.state.users, actsAs);
  if (!resident) throw new Refusal(404, 'There is no resident with this id.', 'not_found');
  return resident;
}

function signedInUser(call: Call): User {
  const { tokens, state } = call.world;
  const { login_token, okta_token } = call.body;
  if (login_token !== undefined) return userOf(call, tokens.redeem('login', textOf(login_token)));
  if (okta_token !== undefined) {
    const id = lookUp(state.okta_tokens, textOf(okta_token));
    if (id === undefined) throw wrongPassword();
    return userOf(call, String(id));
  }
  return withPassword(call, call.body);
}

/** A provider's answer has a signed token that identifies the person. Each provider names its field differently. */
function emailFromProvider({ world }: Call, data: unknown): string {
  const answer = isRecord(data) ? data : {};
  const token = textOf(answer.idToken ?? answer.identityToken ?? answer.accessToken);
  const email = world.tokens.read('identity', token);
  if (!email) throw new Refusal(401, 'The provider did not confirm who you are.', 'invalid_identity');
  return email;
}

function invited(call: Call, token: string) {
  const invitation = lookUp(call.world.state.invitations, token);
  if (!invitation) throw new Refusal(404, 'This sign-up link is no longer valid.', 'invalid_token');
  return userOf(call, String(invitation.user_id));
}

function activate(call: Call, user: User) {
  const { token, provider, data, password, first_name, last_name, contact_email, phone_number } = call.body;
  if (provider) {
    user.email = emailFromProvider(call, data);
  } else {
    if (!textOf(password)) throw new Refusal(422, 'Password must not be blank.', 'invalid_password');
    user.password = sealed(textOf(password));
    user.first_name = textOf(first_name) || user.first_name;
    user.last_name = textOf(last_name) || user.last_name;
    user.email = textOf(contact_email) || user.email;
    user.phone_number = textOf(phone_number) || user.phone_number;
  }
  user.status = 'current';
  user.account_activated_time = moment({});
  delete call.world.state.invitations[textOf(token)];
}

export const signInRoutes = [
  anyone.post('/login', (call) => authInfo(call, signedInUser(call))),

  anyone.post('/login/refresh', (call) => {
    const id = call.world.tokens.redeem('refresh', textOf(call.body.refresh_token));
    if (id === undefined) throw new Refusal(401, 'Please sign in again.', 'invalid_token');
    return authInfo(call, userOf(call, id));
  }),

  anyone.post('/login/:provider', (call) => {
    const user = findUser(call.world.state, emailFromProvider(call, call.body.data));
    if (!user) throw new Refusal(404, 'No resident has this e-mail address.', 'unknown_user');
    return authInfo(call, user);
  }),

  // the same answer whether the address is known or not
  anyone.post('/password-reset-request', () => ({})),

  anyone.post('/users/check_token/:token', (call, token) => {
    invited(call, token);
    return {};
  }),

  anyone.post('/users/activate', (call) => {
    const user = invited(call, textOf(call.body.token));
    activate(call, user);
    return authInfo(call, user);
  }),
];
