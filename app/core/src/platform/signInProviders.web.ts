import type { LoginProvider } from '../api/types';
import { localOrigin } from '../config';
import { servicePaths } from '../localServices';
import type { signInProviders as phone } from './signInProviders';

/** The local services stand in for every provider: a window sends one message and closes. */
const loginInWindow = (provider: LoginProvider) => () =>
  new Promise<object>((resolve, reject) => {
    const address = `${localOrigin}${servicePaths.signIn}/${provider}?origin=${encodeURIComponent(location.origin)}`;
    const opened = localOrigin ? window.open(address, 'sign-in', 'popup,width=420,height=640') : null;

    function finish(identity?: object) {
      clearInterval(watch);
      removeEventListener('message', onMessage);
      if (identity) resolve(identity);
      else reject(new Error(`${provider} login was cancelled`));
    }
    const onMessage = ({ source, origin, data }: MessageEvent) => {
      if (source === opened && origin === new URL(localOrigin).origin) finish(data.identity);
    };
    let isClosed = !opened;
    const watch = setInterval(() => {
      if (isClosed) finish();
      isClosed ||= !!opened?.closed; // its message may still be on the way
    }, 300);
    addEventListener('message', onMessage);
  });

export const signInProviders: typeof phone = {
  google: loginInWindow('google'),
  apple: loginInWindow('apple'),
  facebook: loginInWindow('facebook'),
};
