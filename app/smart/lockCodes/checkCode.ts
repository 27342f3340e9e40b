/** What is wrong with the digits that the resident gives a code; nothing when they can be sent. */
export function checkCode(digits: string, before: string): string | undefined {
  if (!digits) return 'Please enter a value!';
  if (digits === before) return 'Please enter a different value!';
  if (!/^\d{4,6}$/.test(digits)) return 'Code must be 4-6 digits!';
  if (Number(digits) === 0) return 'Code cannot be all zeros!';
}

const toMinutes = (date: Date) => Math.floor(date.getTime() / 60_000);

/** The same for the time at which it expires, which is picked by the minute. */
export function checkExpiration(picked: Date, before: Date | undefined): string | undefined {
  if (picked <= new Date()) return 'Please select a future date/time!';
  if (before && toMinutes(picked) === toMinutes(before)) return 'Please select a different date/time!';
}
