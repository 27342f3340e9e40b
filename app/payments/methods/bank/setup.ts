import type { PaymentOptionFlags } from '@core/api/types';

// The steps of adding a bank account: by signing in at the bank, by a photo of a check, or by typing.

/** The page that is shown. */
export type Place =
  'ways' | 'accounts' | 'link' | 'unreachable' | 'warning' | 'holder' | 'check' | 'form' | 'formAlone';

export type SetupEvent =
  | 'typeIn'
  | 'takePhoto'
  | 'showAccounts'
  /** An account was chosen at the bank. `linkedAlone` is for banks that allow one linked account per login. */
  | 'linked'
  | 'linkedAlone'
  /** The bank's page was closed without choosing an account. */
  | 'leftBank'
  | 'failed'
  | 'accepted'
  | 'closed'
  | 'back';

const atBank = {
  linked: 'holder',
  linkedAlone: 'warning',
  leftBank: 'formAlone',
  failed: 'unreachable',
} as const;

/** "out" leaves the set-up. Events that aren't listed are ignored. */
const moves: Record<Place, Partial<Record<SetupEvent, Place | 'out'>>> = {
  ways: { ...atBank, typeIn: 'form', takePhoto: 'check', showAccounts: 'accounts', back: 'out' },
  accounts: { ...atBank, closed: 'ways', back: 'out' },
  link: { ...atBank, back: 'out' },
  unreachable: { typeIn: 'formAlone', back: 'out' },
  warning: { accepted: 'holder', closed: 'out' },
  holder: { closed: 'ways', failed: 'ways' },
  check: { back: 'ways' },
  form: { takePhoto: 'check', back: 'out' },
  formAlone: { back: 'out' },
};

const typedPlaces: readonly string[] = ['ways', 'form', 'formAlone'] satisfies Place[];

/** The next page. Where the property accepts linked accounts only, the pages for typing are left out. */
export function follow(place: Place, event: SetupEvent, { achPlaidOnly }: PaymentOptionFlags): Place | 'out' {
  const next = moves[place][event] ?? place;
  return achPlaidOnly && typedPlaces.includes(next) ? 'out' : next;
}

export function getStart(
  { achPlaidOnly, plaid, captureCheck }: PaymentOptionFlags,
  hasAccounts: boolean,
): Place {
  if (achPlaidOnly) return hasAccounts ? 'accounts' : 'link';
  return plaid || captureCheck ? 'ways' : 'form';
}
