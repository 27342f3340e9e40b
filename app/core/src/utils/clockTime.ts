// Amenities write clock times as whole numbers HHmm: 930 is half past nine, 2400 the midnight that ends the day. Such
// numbers can't be compared after one was added to another; minutes since the day's first midnight can.

export const minutesOf = (time: number): number => Math.floor(time / 100) * 60 + (time % 100);
export const clockTimeOf = (minutes: number): number => Math.floor(minutes / 60) * 100 + (minutes % 60);
