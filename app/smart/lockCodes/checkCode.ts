/** Returns what is wrong with the digits, or `undefined` when they are valid. */
export function checkCode(digits: string, before: string): string | undefined {
  if (!digits) return 'Please enter a value!';
  if (digits === before) return 'Please enter a different value!';
  if (!/^\d{4,6}$/.test(digits)) return 'Code must be 4-6 digits!';
  if (Number(digits) === 0) return 'Code cannot be all zeros!';
}

const toMinutes = (date: Date) => Math.floor(date.getTime() / 60_000);

/** Returns what is wrong with the time, which is picked by the minute, or `undefined` when it is valid. */
export function checkExpiration(picked: Date, before: Date | undefined): string | undefined {
  if (picked <= new Date()) return 'Please select a future date/time!';
  if (before && toMinutes(picked) === toMinutes(before)) return 'Please select a different date/time!';
}
