import { linkPrefix } from '../utils/linkPrefix';
import type { watchAppLinks as phone } from './appLinks';
import { openingPage } from './openingPage';

const { path, search, fields } = openingPage;

/** The link is in the page's address, as `?link=diradevorozazo%3A%2F%2F…`, or is that address itself. */
export const watchAppLinks: typeof phone = (listener) => {
  const link = fields.get('link') ?? (path && linkPrefix + path + search);
  if (link) listener(link);
  return () => {};
};
