/** Phones enlarge the touch area of a control by themselves. */
export const HitArea = (_: { slop?: number | object | null }) => null;
