import type { openingLink as phone } from './openingLink';

/** The page's own address carries the link: `?link=diradevorozazo%3A%2F%2F…` */
export const openingLink: typeof phone = {
  get: async () => new URLSearchParams(location.search).get('link'),
  subscribe: () => () => {},
};
