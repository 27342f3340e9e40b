import { anyone } from '../http/routes';
import { escaped, page } from '../pages/html';

// The two pages of the Flexible Rent partner. They tell the window that holds them what happens there.

const script = `
  const tell = (event, data) => parent.postMessage({ event, data }, '*');
  for (const button of document.querySelectorAll('button'))
    button.onclick = () => tell(button.name, JSON.parse(button.value || '{}'));
  addEventListener('resize', () => tell('resize'));
  tell('ready');`;

const partnerPage = (title: string, content: string) => page(title, `${content}<script>${script}</script>`);

const plan = `
  <p>Your rent, in two parts.</p>
  <p><strong>1st of the month</strong><small>Half of the rent and the membership</small></p>
  <p><strong>15th of the month</strong><small>The other half</small></p>`;

export const flexRentPages = [
  anyone.get('/application', () =>
    partnerPage(
      'Flexible Rent',
      `${plan}
      <button name="close" value='{"status":"Enrolled"}'>Sign up</button>
      <button name="close" value="{}">Not now</button>`,
    ),
  ),
  anyone.get('/status', ({ origin }) => {
    const next = escaped(JSON.stringify({ url: `${origin}/flex-rent/plan` }));
    return partnerPage(
      'Your plan',
      `${plan}<button name="call-to-action" value="${next}">See all payments</button>`,
    );
  }),
  anyone.get('/plan', () => partnerPage('All payments', '<p>Both parts of this month are on time.</p>')),
];
