/** "1 like", "2 likes" */
export const countOf = (count: number | undefined, one: string) =>
  `${count ?? 0} ${one}${count === 1 ? '' : 's'}`;

/** The text that says how many people attend an event. */
export function getText(isAttending: boolean, count = 0): string {
  if (!isAttending) return `${count} attending`;
  return count <= 1 ? 'me' : `me + ${count - 1} attending`;
}
