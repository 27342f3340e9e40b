/** Whether an address leads to the maps of Google, which show a place and the way there. */
export function isMapLink(address: string): boolean {
  try {
    const { protocol, hostname, pathname } = new URL(address);
    const isGoogle = hostname === 'google.com' || hostname.endsWith('.google.com');
    return protocol === 'https:' && isGoogle && pathname.startsWith('/maps');
  } catch {
    return false;
  }
}
