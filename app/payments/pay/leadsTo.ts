/** Whether a page lies at that address or below it. An address that only stands in another one's query counts for nothing. */
export function leadsTo(address: string, goal: string): boolean {
  const base = goal.replace(/\/$/, '');
  return base !== '' && address.startsWith(base) && /^([/?#&]|$)/.test(address.slice(base.length));
}
