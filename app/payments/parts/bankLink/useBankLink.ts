import { useCallback, useEffect, useRef } from 'react';
import { payments } from '@core/api/payments';
import { useAsync } from '@core/hooks/useAsync';
import { type BankLink, linkBank } from '@core/platform/bankLink';
import { os } from '@core/platform/os';
import { androidPackageName, plaidRedirectUri } from '@/vocabulary/appConstants';
import { useIsInSight } from '../useIsInSight';

async function createToken(itemId: string) {
  const { token } = await payments.createPlaidLinkToken({
    itemId,
    redirectUri: os === 'ios' ? plaidRedirectUri : null,
    androidPackageName: os === 'android' ? androidPackageName : null,
  });
  if (!token) throw new Error('The bank link has no token');
  return token;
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
 * Lets the resident sign in at his bank: `const [open, isOpen] = useBankLink({ … })`. When the resident goes elsewhere
 * meanwhile, or signs out, no bank opens and nothing follows.
 */
export function useBankLink({ itemId = '', onSuccess, onExit, onReject }: BankLinkOptions) {
  const isInSight = useIsInSight();
  const attempts = useRef(0);
  const { run, cancel, isLoading } = useAsync({
    async deferFn() {
      const attempt = ++attempts.current;
      const token = await createToken(itemId);
      return attempt === attempts.current ? linkBank(token) : undefined;
    },
    onResolve: (link) => (link ? onSuccess(link) : onExit()),
    onReject,
  });
  const abandon = useCallback(() => void attempts.current++, []);
  useEffect(() => {
    if (!isInSight) cancel();
    return abandon;
  }, [isInSight, cancel, abandon]);
  return [() => void run(), isLoading] as const;
}
