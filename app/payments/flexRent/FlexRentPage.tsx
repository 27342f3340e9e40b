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

/** A page of the Flexible Rent partner, opened for the resident's email address and id. */
export function FlexRentPage(props: Props) {
  return (
    <WhenLoaded answer={useFreshStoreData(ownProfile)} failure={FAILURE}>
      {(resident) => <OpenPage {...props} resident={resident} />}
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

function OpenPage({ page, onClose, onError, resident }: Props & { resident: UserRecord }) {
  const { joinFlexibleRent } = usePaymentContext();
  const [next, setNext] = useState<string>();
  const address = useFetch({
    promiseFn: () => getPageAddress(page, resident), // each token opens a page only once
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
          loading={<JumpingDots />}
        />
      )}
    </WhenLoaded>
  );
}
