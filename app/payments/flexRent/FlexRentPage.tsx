import { useState } from 'react';
import { joinAddress } from '@core/api/address';
import { payments } from '@core/api/payments';
import type { UserRecord } from '@core/api/types';
import { config } from '@core/config';
import { useFetch } from '@core/hooks/useFetch';
import { useOnMount } from '@core/hooks/useOnMount';
import { tracker } from '@core/services/tracker';
import { object } from '@core/utils/object';
import { isPageAddress } from '@core/views/pages/pageSource';
import { WebPage } from '@core/views/pages/WebPage';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { ownProfile } from '@/store/hooks/account';
import { useFreshStoreData } from '@/store/hooks/server';
import { usePaymentContext } from '../state/usePaymentContext';

type Props = {
  page: 'application' | 'status';
  /** The page was closed by one of its own buttons. */
  onClose?: (hasJoined: boolean) => void;
  /** The page can't be opened. Without this callback "Try again" is shown. */
  onError?: () => void;
};

/**
 * A page of the Flexible Rent partner, opened for the resident's email address and id. Each address opens it only once,
 * so "Try again" gets a new one when the phone has ended the page.
 */
export function FlexRentPage(props: Props) {
  const resident = useFreshStoreData(ownProfile);
  const [hasEnded, setEnded] = useState(false);
  if (hasEnded) return <TryAgain message={FAILURE} onRetry={() => setEnded(false)} />;
  return (
    <WhenLoaded answer={resident} failure={FAILURE}>
      {(known) => <OpenPage {...props} resident={known} onEnd={() => setEnded(true)} />}
    </WhenLoaded>
  );
}

const FAILURE = 'Something went wrong.';

async function getPageAddress(page: Props['page'], { email, user_id }: UserRecord) {
  if (!email || !user_id) throw new Error('The partner needs an email address and an id');
  const token = await payments.createBestEggToken(email, user_id);
  if (!token) throw new Error('The partner gave no token');
  return joinAddress(config.BEST_EGG_PAGES_URL, `/${page}?token=${encodeURIComponent(token)}`);
}

type OpenProps = Props & { resident: UserRecord; onEnd: () => void };

function OpenPage({ page, onClose, onError, resident, onEnd }: OpenProps) {
  const { joinFlexibleRent } = usePaymentContext();
  const [next, setNext] = useState<string>();
  const address = useFetch({
    promiseFn: () => getPageAddress(page, resident),
    onReject: onError,
  });
  useOnMount(() => tracker.logEvent('INITIATE_BEST_EGG_SIGNUP'));

  function hear(message: unknown) {
    if (!object.isRecord(message)) return;
    const { event, data: details } = message;
    const { status, url } = object.isRecord(details) ? details : {};
    if (event === 'call-to-action' && isPageAddress(url)) setNext(url);
    if (event !== 'close') return;
    const hasJoined = status === 'Enrolled';
    if (hasJoined) void joinFlexibleRent();
    onClose?.(hasJoined);
  }

  return (
    <WhenLoaded answer={{ ...address, hasFailed: !!address.error && !onError }} failure={FAILURE}>
      {(first) => (
        <WebPage
          source={{ address: next ?? first }}
          title="Flexible Rent"
          onMessage={hear}
          onEnd={onEnd}
          loading={<JumpingDots />}
        />
      )}
    </WhenLoaded>
  );
}
