// The amenities service writes clock times as whole numbers HHmm: 930 is 9:30, 2400 the midnight that ends the day. For
// arithmetic they are converted to minutes since the start of the day.

export const minutesOf = (time: number): number => Math.floor(time / 100) * 60 + (time % 100);
export const clockTimeOf = (minutes: number): number => Math.floor(minutes / 60) * 100 + (minutes % 60);
