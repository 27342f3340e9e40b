import { localOrigin } from '../config';
import { servicePaths } from '../localServices';
import type { BankLink, linkBank as phone } from './bankLink';

/**
 * The local services stand in for the banks: a window over the app sends one message with the linked account, or
 * nothing.
 */
export const linkBank: typeof phone = (token) =>
  new Promise<BankLink | undefined>((resolve, reject) => {
    if (!localOrigin) return reject(new Error('Banks can be linked on phones only'));
    const frame = document.createElement('iframe');
    frame.title = 'Link your bank';
    frame.src = `${localOrigin}${servicePaths.pages}/bank-link?token=${encodeURIComponent(token)}`;
    frame.style.cssText = 'width: 100%; height: 100%; border: 0; display: block';
    const over = document.createElement('dialog');
    over.style.cssText =
      'width: 100%; height: 100%; max-width: none; max-height: none; padding: 0; border: 0';
    over.append(frame);

    function finish(link?: BankLink) {
      removeEventListener('message', listen);
      over.remove();
      resolve(link);
    }
    const listen = ({ source, origin, data }: MessageEvent<BankLink | undefined>) => {
      if (source === frame.contentWindow && origin === localOrigin) finish(data);
    };
    addEventListener('message', listen);
    over.addEventListener('close', () => finish()); // by the Escape key
    document.body.append(over);
    over.showModal();
  });
