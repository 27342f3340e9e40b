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
  /** The link to renew. Without it a new one is created. */
  itemId?: string;
  onSuccess: (link: BankLink) => void;
  /** The bank's page was closed without choosing an account. */
  onExit: () => void;
  /** The bank link couldn't be opened. */
  onReject: (error: Error) => void;
};

/**
 * Opens the bank's sign-in: `const [open, isOpen] = useBankLink({ … })`. Nothing opens, and nothing is called back,
 * once the resident has left the page or signed out.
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
