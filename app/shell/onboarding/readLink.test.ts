import { readLink } from './readLink';

const clicked = { '+clicked_branch_link': true };
const data = {
  id: 7,
  id_token: 'a.b.c',
  payment_token_info: { access_token: 'p' },
  primary_color: { not: 'a colour' },
};

test.each([
  ['opened without a link', { token: 'invited' }, undefined],
  ['a link that says nothing', clicked, undefined],
  [
    'a sign-in link, whatever else it carries',
    { ...clicked, mode: 'login', data, token: 'invited' },
    {
      type: 'LOGIN_WITH_INFO',
      info: { id: '7', id_token: 'a.b.c', refresh_token: '', payment_token_info: { access_token: 'p' } },
    },
  ],
  [
    'a sign-in link without its answer',
    { ...clicked, mode: 'login' },
    { type: 'LOGIN_WITH_INFO', info: { id: '', id_token: '', refresh_token: '', payment_token_info: {} } },
  ],
  [
    'a sign-up link',
    { ...clicked, token: 'invited', first_name: 'Casey', zip: 78701, city: null },
    {
      type: 'VALIDATE_SIGN_UP_LINK',
      screen: 'SignUp',
      data: { token: 'invited', first_name: 'Casey', zip: '78701' },
    },
  ],
])('%s', (_name, params, action) => expect(readLink(params)).toEqual(action));
