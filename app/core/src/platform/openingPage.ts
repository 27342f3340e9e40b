const { pathname, search } = globalThis.location ?? { pathname: '/', search: '' };

/** The address that the browser opened the app with, read before the sign-in screen takes over the address bar. */
export const openingPage = { path: pathname.slice(1), search, fields: new URLSearchParams(search) };
