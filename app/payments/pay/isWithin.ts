/** Whether an address is `goal` or below it. A `goal` in the query of another address doesn't count. */
export function isWithin(address: string, goal: string): boolean {
  const base = goal.replace(/\/$/, '');
  return base !== '' && address.startsWith(base) && /^([/?#&]|$)/.test(address.slice(base.length));
}
