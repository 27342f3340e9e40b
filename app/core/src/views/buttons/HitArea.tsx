/** Not needed on phones, where `hitSlop` enlarges the touch area. */
export const HitArea = (_: { slop?: number | object | null }) => null;
