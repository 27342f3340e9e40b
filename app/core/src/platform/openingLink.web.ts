import { linkPrefix } from '../utils/linkPrefix';
import type { openingLink as phone } from './openingLink';

// Read at once: the sign-in screen takes over the address bar.
const { pathname, search } = globalThis.location ?? { pathname: '/', search: '' };
const path = pathname.slice(1);

/** `?link=diradevorozazo%3A%2F%2F…`, or the page's own address. */
export const openingLink: typeof phone = {
  get: async () => new URLSearchParams(search).get('link') ?? (path && linkPrefix + path),
};
