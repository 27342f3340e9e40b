import { useState } from 'react';
import { payments } from '@core/api/payments';
import type { Id } from '@core/api/types';
import { config } from '@core/config';
import { useFetch } from '@core/hooks/useFetch';
import { useOnMount } from '@core/hooks/useOnMount';
import { tracker } from '@core/services/tracker';
import { object } from '@core/utils/object';
import { isPageAddress } from '@core/views/pages/pageSource';
import { WebPage } from '@core/views/pages/WebPage';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { profileSelector } from '@/store/profile/selectors';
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
  const email = useAppSelector(profileSelector.getUserEmail);
  const userId = useAppSelector(authSelector.getUserId);
  return email && userId ? <OpenPage {...props} email={email} userId={userId} /> : <JumpingDots />;
}

async function getPageAddress(page: Props['page'], email: string, userId: Id) {
  const token = await payments.createBestEggToken(email, userId);
  if (!token) throw new Error('The partner gave no token');
  return `${config.BEST_EGG_PAGES_URL}/${page}?token=${encodeURIComponent(token)}`;
}

function OpenPage({ page, onClose, onError, email, userId }: Props & { email: string; userId: Id }) {
  const { joinFlexibleRent } = usePaymentContext();
  const [next, setNext] = useState<string>();
  const { data, isLoading, refetch } = useFetch({
    promiseFn: () => getPageAddress(page, email, userId), // each token opens a page only once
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

  if (data)
    return (
      <WebPage
        source={{ address: next ?? data }}
        title="Flexible Rent"
        onMessage={hear}
        loading={<JumpingDots />}
      />
    );
  return isLoading || onError ? <JumpingDots /> : <TryAgain onRetry={refetch} />;
}
