import { linkPrefix } from '../utils/linkPrefix';
import type { openingLink as phone } from './openingLink';
import { openingPage } from './openingPage';

const { path, search, fields } = openingPage;

/** `?link=diradevorozazo%3A%2F%2F…`, or the page's own address. */
export const openingLink: typeof phone = {
  get: async () => fields.get('link') ?? (path && linkPrefix + path + search),
};
