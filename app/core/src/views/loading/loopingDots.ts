export type LoopingDotProps = {
  color: string;
  size: number;
  /** A dot that doesn't jump blinks. */
  jump?: boolean;
  /** Its index in the row: each dot starts a little after the one before. */
  index: number;
};

export const BEAT = 1100;
export const LAG = 140;
