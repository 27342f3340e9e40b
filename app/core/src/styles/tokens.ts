// The distances in all views: multiples of 8, or 4 inside a line of text.
export const space = { xs: 4, s: 8, m: 16, l: 24, xl: 32, xxl: 48 } as const;

/** `s` for fields and cards, `m` for dialogs and menus, `l` for sheets, `round` for buttons and badges. */
export const radius = { s: 6, m: 14, l: 20, round: 999 } as const;

/** The smallest width and height of anything that can be pressed. */
export const touchTarget = 44;

/** For what floats over the page: sheets, dialogs, menus. Cards and buttons on the page take `shadowStyle`. */
export const raisedStyle = { boxShadow: '0 8px 28px rgba(14, 20, 39, 0.2)' } as const;
