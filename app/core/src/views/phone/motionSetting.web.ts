const setting = matchMedia('(prefers-reduced-motion: reduce)');

export const isMotionReduced = () => setting.matches;
export const followMotionSetting = () => undefined;
