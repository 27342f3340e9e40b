import { payments } from '@core/api/payments';
import { useAsync } from '@core/hooks/useAsync';
import { type BankLink, linkBank } from '@core/platform/bankLink';
import { os } from '@core/platform/os';
import { androidPackageName, plaidRedirectUri } from '@/vocabulary/appConstants';

async function openBank(itemId: string) {
  const { token } = await payments.createPlaidLinkToken({
    itemId,
    redirectUri: os === 'ios' ? plaidRedirectUri : null,
    androidPackageName: os === 'android' ? androidPackageName : null,
  });
  if (!token) throw new Error('The bank link has no token');
  return linkBank(token);
}

export type BankLinkOptions = {
  /** The link that the resident renews; without it he makes a new one. */
  itemId?: string;
  onSuccess: (link: BankLink) => void;
  /** He left without an account. */
  onExit: () => void;
  /** The banks can't be reached. */
  onReject: (error: Error) => void;
};

/**
 * Lets the resident sign in at his bank: `const [open, isOpen] = useBankLink({ … })`. When the screen goes meanwhile, as
 * by a sign-out, nothing follows.
 */
export function useBankLink({ itemId = '', onSuccess, onExit, onReject }: BankLinkOptions) {
  const { run, isLoading } = useAsync({
    deferFn: () => openBank(itemId),
    onResolve: (link) => (link ? onSuccess(link) : onExit()),
    onReject,
  });
  return [() => void run(), isLoading] as const;
}
