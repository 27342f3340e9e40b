/** Links under the app's own scheme; the path after it is a route's. */
export const linkPrefix = 'diradevorozazo://';
