import { DateTime } from 'luxon';
import { openPage, phone, signIn } from '../browser';
import { countDrawn, watchDrawing } from '../drawn';
import type { Bench, Figure } from '../figure';
import { fling } from './list';

const PAYMENTS = 2000;
const resident = { id: 102, email: 'payments@example.test' };

/** Replaces the resident's payments with one for each day. */
async function makePayments(app: string) {
  const state = await (await fetch(`${app}/__dev/state`)).json();
  const [payment] = state.payment_accounts[resident.id].transactions;
  const transactions = Array.from({ length: PAYMENTS }, (_, days) => ({
    ...payment,
    transId: String(900_000 + days),
    status: 'Paid Out',
    transactionDate: DateTime.now().minus({ days }).toISO(),
  }));
  const payment_accounts = { [resident.id]: { transactions } };
  await fetch(`${app}/__dev/state`, { method: 'PATCH', body: JSON.stringify({ payment_accounts }) });
}

/** Scrolls quickly through the payments, and counts the components that the app renders meanwhile. */
async function scroll({ browser, app }: Bench) {
  await makePayments(app);
  const context = await browser.newContext(phone);
  const page = await openPage(context);
  await watchDrawing(page);
  let loaded = 0;
  page.on('response', async (reply) => {
    const body = reply.request().postData()?.includes('getTransactions') && (await reply.json());
    if (body) loaded += body.data.getTransactions.edges.length;
  });
  await signIn(page, app, resident.email);
  for (const name of ['Payment History', 'View More'])
    await page.getByRole('button', { name, exact: true }).click();
  await page
    .getByRole('button', { name: /^view details/ })
    .first()
    .waitFor();
  const before = loaded;
  let longFrames = 0;
  const drawn = await countDrawn(page, async () => (longFrames = await fling(page, 400)));
  const came = loaded - before;
  await context.close();
  await fetch(`${app}/__dev/reset`, { method: 'POST' });
  if (came < 100) throw new Error(`Only ${came} payments came while the history was scrolled`);
  return { came, drawn, longFrames };
}

export const paymentFrames: Figure = {
  name: `Long frames while scrolling through ${PAYMENTS} payments, in %`,
  bound: 10, // it used to be 50
  measure: async (bench) => ({ value: (await scroll(bench)).longFrames }),
};

/**
 * Long frames come from components that render again with each new page. A busy machine doesn't change their number.
 */
export const paymentRows: Figure = {
  name: `Components drawn for each of ${PAYMENTS} payments that comes while scrolling`,
  bound: 150,
  async measure(bench) {
    const { came, drawn } = await scroll(bench);
    return { value: drawn / came, text: `${came} payments came` };
  },
};
