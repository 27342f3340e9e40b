import type { PaymentOptionFlags } from '@core/api/types';

// How a bank account gets here: by signing in at the bank, by a photo of a check, or typed in.

/** What the resident sees. */
export type Place =
  'ways' | 'accounts' | 'link' | 'unreachable' | 'warning' | 'holder' | 'check' | 'form' | 'formAlone';

export type SetupEvent =
  | 'typeIn'
  | 'takePhoto'
  | 'showAccounts'
  /** At the bank an account was chosen. Some banks allow one linked account for each login. */
  | 'linked'
  | 'linkedAlone'
  /** The bank was left without an account. */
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

/** "out" leaves the set-up. What isn't listed does nothing there. */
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

/** Where an event leads to. A property may take accounts by their bank alone: then there is nothing else to go to. */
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
