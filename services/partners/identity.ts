import { completing } from '../addresses';
import { Refusal, Reply } from '../http/reply';
import { anyone } from '../http/routes';
import { fullName } from '../api/people';
import { escaped, page } from '../pages/html';
import { lookUp } from '../state/records';

// Plays Google, Apple and Facebook. The browser build opens a window at `/<provider>?origin=<its own origin>`. There
// the resident picks an account, or cancels, and the window posts one message to its opener and closes:
//   {provider, identity}   what that provider's own library would answer; POST /login/<provider> takes it as `data`
//   {provider}             cancelled
// A window that was closed in another way sends nothing: the opener watches `closed`. The live-reload server's port may
// differ from this one, its host may not.

type Person = { id: string; email: string; name: string; first: string; last: string; picture: string };

const answers = {
  google: ({ id, email, name, first, last, picture }: Person, token: string): object => ({
    user: { id, email, name, givenName: first, familyName: last, photo: picture },
    idToken: token,
    serverAuthCode: null,
    scopes: [],
  }),
  apple: ({ id, email }: Person, token: string): object => ({
    user: id,
    email,
    fullName: null,
    identityToken: token,
    authorizationCode: null,
    realUserStatus: 1,
    state: null,
  }),
  facebook: ({ id, email, name, first, last, picture }: Person, token: string): object => ({
    id,
    email,
    name,
    first_name: first,
    last_name: last,
    picture: { data: { url: picture } },
    accessToken: token,
  }),
};

const stranger: Person = {
  id: 'stranger',
  email: 'stranger@example.test',
  name: 'Somebody Else',
  first: 'Somebody',
  last: 'Else',
  picture: '',
};

const script = `
const provider = location.pathname.split('/').pop();
const origin = new URL(new URLSearchParams(location.search).get('origin') || location.origin);
for (const button of document.querySelectorAll('button'))
  button.onclick = () => {
    const identity = button.value ? JSON.parse(button.value) : undefined;
    if (origin.hostname === location.hostname) opener?.postMessage({ provider, identity }, origin.origin);
    close();
  };`;

export const identityRoutes = [
  anyone.get('/script.js', () => new Reply(script, { 'content-type': 'text/javascript; charset=utf-8' })),

  anyone.get('/:provider', ({ world: { state, tokens }, origin }, provider) => {
    const answer = lookUp(answers, provider);
    if (!answer) throw new Refusal(404, 'There is no such provider.', 'not_found');
    const people: Person[] = Object.values(state.users)
      .filter((user) => user.status === 'current' && user.role !== 'property_staff')
      .map((user) => ({
        id: String(user.id),
        email: user.email,
        name: fullName(user),
        first: user.first_name,
        last: user.last_name,
        picture: user.picture,
      }));
    const buttons = [...people, stranger].map((person) => {
      const identity = JSON.stringify(
        answer(person, tokens.issue('identity', person.email)),
        completing(origin),
      );
      return `<button value="${escaped(identity)}">${escaped(person.name)}<small>${escaped(person.email)}</small></button>`;
    });
    const title = `Sign in with ${provider[0]?.toUpperCase()}${provider.slice(1)}`;
    return page(
      title,
      `${buttons.join('\n')}<button value="">Cancel</button><script src="script.js"></script>`,
    );
  }),
];
