import { localOrigin } from '../../config';

/** A partner's page by its address, or the text of a page of our own. */
export type PageSource = { address: string } | { html: string };

/** Pages are fetched over a safe connection; only the local services have none. */
export function originOfPage(address: string): string | undefined {
  try {
    const { protocol, origin } = new URL(address);
    return protocol === 'https:' || origin === localOrigin ? origin : undefined;
  } catch {
    return undefined;
  }
}

/** To be asked about an address that comes from outside. */
export const isPageAddress = (address: unknown): address is string =>
  typeof address === 'string' && originOfPage(address) !== undefined;

/** Whose messages are heard. Fails for an address that can't be shown, and leaves it out of the report: it may hold a token. */
export function speakerOf(source: PageSource): string | undefined {
  if ('html' in source) return undefined;
  const origin = originOfPage(source.address);
  if (!origin) throw new Error('This is no address of a page');
  return origin;
}
