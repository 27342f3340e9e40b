/*
 * Serves a page on which a bank account is picked from a fixed list. Each account button already
 * carries its complete answer as JSON in its value, built when the page is rendered. The script in
 * the page parses that value and posts it to the parent window, so a choice needs no second
 * request.
 */
import { Refusal } from '../http/reply';
import { anyone } from '../http/routes';
import { escaped, page } from '../pages/html';

// Plays the banks. The browser build shows this page above the app. The page posts the linked account, or nothing.

type Account = { name: string; subtype: string; mask: string };
type Bank = { id: string; name: string; accounts: Account[] };

/** The first bank allows one linked account for each sign-in. */
const banks: Bank[] = [
  {
    id: 'ins_3',
    name: 'Harbor Bank',
    accounts: [
      { name: 'Everyday Checking', subtype: 'checking', mask: '4821' },
      { name: 'Rainy Day Savings', subtype: 'savings', mask: '7730' },
    ],
  },
  {
    id: 'ins_901',
    name: 'Cedar Credit Union',
    accounts: [{ name: 'Share Draft Checking', subtype: 'checking', mask: '1064' }],
  },
  {
    id: 'ins_902',
    name: 'Summit National',
    accounts: [
      { name: 'Premier Checking', subtype: 'checking', mask: '3359' },
      { name: 'Money Market', subtype: 'savings', mask: '9012' },
    ],
  },
];

/**
 * Ids are composed from the bank and the mask, so they stay the same between requests: the first
 * account gives public-ins_3-4821. Two accounts of one bank must therefore not share a mask.
 */
const linked = ({ id, name }: Bank, account: Account) => ({
  publicToken: `public-${id}-${account.mask}`,
  metadata: {
    institution: { id, name },
    linkSessionId: `session-${id}-${account.mask}`,
    accounts: [{ id: `${id}-${account.mask}`, ...account }],
  },
});

/**
 * Sharing the name "bank" lets browsers that support it keep one bank unfolded at a time. The JSON
 * is escaped because its quotes would otherwise end the value attribute.
 */
const choice = (bank: Bank) => `
  <details name="bank"><summary>${escaped(bank.name)}</summary>
    ${bank.accounts
      .map(
        (account) =>
          `<button value="${escaped(JSON.stringify(linked(bank, account)))}">${escaped(account.name)}<small>•••• ${account.mask}</small></button>`,
      )
      .join('\n')}
  </details>`;

/**
 * The exit button has no value, so it posts undefined. The script has to follow the buttons in the
 * page, since it looks them up as soon as it runs.
 */
const script = `
  for (const button of document.querySelectorAll('button'))
    button.onclick = () => parent.postMessage(button.value ? JSON.parse(button.value) : undefined, '*');`;

const style = `
  summary { padding: .9rem 0; border-bottom: 1px solid #d5dbe6; font-weight: 600; cursor: pointer }
  #exit { margin-top: 2rem; border: 0; background: none; text-align: center; color: #5b6478 }`;

export const bankLinkRoutes = [
  anyone.get('/bank-link', ({ query }) => {
    if (!query.get('token')) throw new Refusal(400, 'This needs a link token.', 'invalid_token');
    return page(
      'Select your bank',
      `<style>${style}</style>${banks.map(choice).join('\n')}<button id="exit">Exit</button><script>${script}</script>`,
    );
  }),
];
