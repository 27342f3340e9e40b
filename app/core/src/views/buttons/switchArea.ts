/** The switches of phones are large enough for a thumb. */
export const enlargeArea = undefined;
