import { processColor } from 'react-native';

type Channels = { red: number; green: number; blue: number; alpha: number };

/** Whether it is a valid colour in a style: hexadecimal with its "#", rgb, rgba or a name. */
export const isColour = (text: string) => typeof processColor(text) === 'number';

function read(colour: string): Channels {
  const value = processColor(colour);
  if (typeof value !== 'number') throw new Error(`Not a colour: ${colour}`);
  const argb = value >>> 0;
  return {
    alpha: (argb >>> 24) / 255,
    red: (argb >>> 16) & 255,
    green: (argb >>> 8) & 255,
    blue: argb & 255,
  };
}

function write({ red, green, blue, alpha }: Channels): string {
  const [r, g, b] = [red, green, blue].map(Math.round) as [number, number, number];
  if (alpha < 1) return `rgba(${r}, ${g}, ${b}, ${Number(alpha.toFixed(3))})`;
  return `#${((r << 16) | (g << 8) | b).toString(16).padStart(6, '0')}`;
}

/** Changes the lightness and keeps hue and saturation. */
function shiftLightness(colour: string, by: number): string {
  const { red, green, blue, alpha } = read(colour);
  const channels = [red, green, blue].map((c) => c / 255);
  const max = Math.max(...channels);
  const min = Math.min(...channels);
  const from = (max + min) / 2;
  const to = Math.min(1, Math.max(0, from + by / 100));
  // If hue and saturation stay the same, each channel's distance from the lightness is proportional to `room`.
  const room = (lightness: number) => 1 - Math.abs(2 * lightness - 1);
  const scale = room(from) === 0 ? 0 : room(to) / room(from);
  const [r, g, b] = channels.map((c) => 255 * (to + (c - from) * scale)) as [number, number, number];
  return write({ red: r, green: g, blue: b, alpha });
}

export const darken = (colour: string, amount = 15) => shiftLightness(colour, -amount);
export const lighten = (colour: string, amount = 15) => shiftLightness(colour, amount);
export const setAlpha = (colour: string, alpha: number) => write({ ...read(colour), alpha });

/** The relative luminance on a white page, as WCAG defines it: from 0 for black to 1 for white. */
function getLuminance(colour: string): number {
  const { red, green, blue, alpha } = read(colour);
  const [r, g, b] = [red, green, blue].map((channel) => {
    const share = 1 - alpha * (1 - channel / 255);
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

const READABLE = 4.5; // the contrast that WCAG requires

/** Darkens a colour just enough for a readable text on a white page. */
export function legible(colour: string): string {
  for (let amount = 0; amount < 100; amount += 5) {
    const darker = darken(colour, amount);
    if (1.05 / (getLuminance(darker) + 0.05) >= READABLE) return darker;
  }
  return 'black';
}

/** White or the dark colour, whichever can be read better on the background. */
export function readableOn(background: string, dark = 'black'): string {
  const light = getLuminance(background) + 0.05;
  return 1.05 / light >= light / (getLuminance(dark) + 0.05) ? 'white' : dark;
}
