/*
 * Answers eligibility, token and enrollment requests, and serves the framed pages on which a
 * resident signs up or sees a plan. Creating a token ties it to a resident's id; the sign-up page
 * later sends back the token from its own address, and that marks the resident's payment account
 * as enrolled. The next status request reads the same account.
 */
import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { anyone, type Call } from '../http/routes';
import { escaped, page } from '../pages/html';
import { lookUp } from '../state/records';

// The Flexible Rent partner: the app's requests, and two pages that report to the window in which they are framed.

function knows({ headers }: Call) {
  // Throws instead of returning a result, so a handler calls it before it reads or changes state.
  if (!headers['internal-api-key']) throw new Refusal(401, 'The key is missing.', 'unauthorized');
}

const flexRentRequests = [
  anyone.get('/best-egg-resident-status/:userId', (call, userId) => {
    knows(call);
    return { status: lookUp(call.world.state.payment_accounts, userId)?.flexible_rent ?? 'Ineligible' };
  }),
  anyone.post('/best-egg-create-token', (call) => {
    knows(call);
    const { flexible_rent_tokens: tokens } = call.world.state;
    // Numbers follow the size of the table, starting at flex-1. They stay unique as long as
    // entries are not removed.
    const token = `flex-${Object.keys(tokens).length + 1}`;
    tokens[token] = textOf(call.body.foreignResidentId);
    return { token };
  }),
  /** Sent by the partner's own page. */
  anyone.post('/enrollment', ({ body, world: { state } }) => {
    // Goes from token to resident id to account. If no account is found, nothing changes and the
    // reply is the same empty object.
    const account = state.payment_accounts[lookUp(state.flexible_rent_tokens, textOf(body.token)) ?? ''];
    if (account) account.flexible_rent = 'Enrolled';
    return {};
  }),
];

/**
 * The enrollment is awaited before the parent window hears of the click, so a status it requests
 * in response is already up to date. The relative address resolves beside the page's own path,
 * which keeps both under the same prefix. If the request fails to go through, the click is not
 * reported.
 */
const script = `
  const tell = (event, data) => parent.postMessage({ event, data }, '*');
  const token = new URLSearchParams(location.search).get('token');
  for (const button of document.querySelectorAll('button'))
    button.onclick = async () => {
      const data = JSON.parse(button.value || '{}');
      if (data.status) await fetch('enrollment', { method: 'POST', body: JSON.stringify({ token }) });
      tell(button.name, data);
    };
  addEventListener('resize', () => tell('resize'));
  tell('ready');`;

const partnerPage = (title: string, content: string) => page(title, `${content}<script>${script}</script>`);

const plan = `
  <p>Your rent, in two parts.</p>
  <p><strong>1st of the month</strong><small>Half of the rent and the membership</small></p>
  <p><strong>15th of the month</strong><small>The other half</small></p>`;

export const flexRentRoutes = [
  ...flexRentRequests,

  anyone.get('/application', () =>
    partnerPage(
      'Flexible Rent',
      `${plan}
      <button name="close" value='{"status":"Enrolled"}'>Sign up</button>
      <button name="close" value="{}">Not now</button>`,
    ),
  ),
  anyone.get('/status', ({ origin }) => {
    // Here the JSON sits in a double-quoted attribute and must be escaped; the fixed values on the
    // application page avoid that with single quotes.
    const next = escaped(JSON.stringify({ url: `${origin}/flex-rent/plan` }));
    return partnerPage(
      'Your plan',
      `${plan}<button name="call-to-action" value="${next}">See all payments</button>`,
    );
  }),
  anyone.get('/plan', () => partnerPage('All payments', '<p>Both parts of this month are on time.</p>')),
];
