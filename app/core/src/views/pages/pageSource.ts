import { localOrigin } from '../../config';

/** A partner's page by its address, or the text of a page of our own. */
export type PageSource = { address: string } | { html: string };

/** Returns `undefined` for an address without HTTPS, except that of the local services. */
export function originOfPage(address: string): string | undefined {
  try {
    const { protocol, origin } = new URL(address);
    return protocol === 'https:' || origin === localOrigin ? origin : undefined;
  } catch {
    return undefined;
  }
}

/** Whether an address that came from a server or a page can be shown. */
export const isPageAddress = (address: unknown): address is string =>
  typeof address === 'string' && originOfPage(address) !== undefined;

/**
 * The origin from which messages are accepted. Throws for an address that can't be shown. The error leaves the address
 * out, because it may contain a token.
 */
export function speakerOf(source: PageSource): string | undefined {
  if ('html' in source) return undefined;
  const origin = originOfPage(source.address);
  if (!origin) throw new Error('This is no address of a page');
  return origin;
}
