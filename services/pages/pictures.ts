/*
 * Draws placeholder pictures as SVG from nothing but a kind and a name. The kind selects a
 * painter, which composes shapes and text and passes them to one shared wrapper for size, font and
 * cache headers. Where a colour varies, it is derived from the name, so the same name gives the
 * same picture on every request and nothing has to be stored.
 */
import { Reply } from '../http/reply';
import { lookUp } from '../state/records';
import { escaped } from './html';

/**
 * A rolling hash kept within 0 to 359, so that it can serve as an hsl angle. It starts at 7: "A"
 * gives (7 * 31 + 65) % 360 = 282, and an empty text gives 7. Changing a constant recolours the
 * pictures.
 */
const hueOf = (text: string) => [...text].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 360, 7);

/**
 * The content goes in as markup, so painters have to escape names before they pass them here.
 */
const svg = (width: number, height: number, content: string) =>
  new Reply(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"
 font-family="Montserrat, system-ui, sans-serif" font-weight="600">${content}</svg>`,
    { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=3600' },
  );

function person(name: string) {
  const hue = hueOf(name);
  // Two spaces in a row produce an empty word, which adds no initial instead of the text
  // "undefined".
  const initials = name.split(' ').map((word) => word[0] ?? '');
  return svg(
    240,
    240,
    `<rect width="240" height="240" fill="hsl(${hue} 45% 82%)"/>
<text x="120" y="150" font-size="88" text-anchor="middle" fill="hsl(${hue} 45% 28%)">${escaped(initials.join(''))}</text>`,
  );
}

/**
 * The text starts at x 124 of 480 and is not wrapped, so a long name runs over the right edge.
 */
const logo = (name: string) =>
  svg(
    480,
    120,
    `<path d="M30 92V50l36-28 36 28v42H78V64H54v28z" fill="#1F5C4D"/>
<text x="124" y="76" font-size="42" fill="#1F5C4D">${escaped(name)}</text>`,
  );

/** Puts as many words in a line as fit. */
function toLines(name: string, length: number): string[] {
  const lines: string[] = [];
  for (const word of name.split(' ')) {
    const last = lines.at(-1);
    // The strict comparison leaves room for the joining space. With length 13, "Summer" and
    // "Garden" make 6 + 6 = 12 and share a line of exactly 13; "Party" then starts another. A word
    // longer than the limit gets a line to itself, uncut.
    if (last && last.length + word.length < length) lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

/** Some screens crop this picture to a square, others to a low strip, so the title is in the middle. */
function card(name: string) {
  const hue = hueOf(name);
  const lines = toLines(name, 13);
  // Lines are spread evenly around y 194, 46 apart: one line sits at 194, two at 171 and 217,
  // three at 148, 194 and 240.
  const title = lines.map(
    (line, index) =>
      `<tspan x="300" y="${194 + 46 * (index - (lines.length - 1) / 2)}">${escaped(line)}</tspan>`,
  );
  // Adding to the hue may pass 360, which is harmless because hsl angles wrap around.
  return svg(
    600,
    360,
    `<rect width="600" height="360" fill="hsl(${hue} 55% 90%)"/>
<circle cx="470" cy="90" r="150" fill="hsl(${hue} 55% 80%)"/><circle cx="90" cy="330" r="110" fill="hsl(${hue + 40} 55% 82%)"/>
<text font-size="38" text-anchor="middle" fill="hsl(${hue} 50% 25%)">${title.join('')}</text>`,
  );
}

const parcel = (name: string) =>
  svg(
    600,
    600,
    `<rect width="600" height="600" fill="#D9DEE7"/><path d="M110 230 300 150l190 80v220l-190 80-190-80z" fill="#B98A55"/>
<path d="M110 230l190 80v220l-190-80z" fill="#C99B66"/><path d="M110 230 300 150l190 80-190 80z" fill="#DDB482"/>
<path d="M188 197l190 80v64l-42 18v-64L146 214z" fill="#F2E3CF"/><text x="300" y="585" font-size="34" text-anchor="middle" fill="#5C6274">${escaped(name)}</text>`,
  );

const pet = (name: string) =>
  svg(
    600,
    600,
    `<rect width="600" height="600" fill="hsl(${hueOf(name)} 45% 86%)"/><g fill="hsl(${hueOf(name)} 35% 38%)">
<ellipse cx="300" cy="380" rx="105" ry="88"/><ellipse cx="165" cy="290" rx="42" ry="56"/><ellipse cx="250" cy="210" rx="42" ry="60"/>
<ellipse cx="350" cy="210" rx="42" ry="60"/><ellipse cx="435" cy="290" rx="42" ry="56"/></g>`,
  );

const vehicle = (name: string) =>
  svg(
    600,
    600,
    `<rect width="600" height="600" fill="#DCE6EC"/><rect y="410" width="600" height="190" fill="#B9C3CC"/>
<path d="M80 400v-70q0-28 30-32l70-10 70-74q12-12 32-12h118q20 0 32 16l56 72 22 8q24 8 24 34v68z" fill="hsl(${hueOf(name)} 45% 38%)"/>
<path d="M214 288l52-54h64v54zM350 234h46l42 54h-88z" fill="#EAF3F8"/><g fill="#1D2433"><circle cx="190" cy="404" r="48"/><circle cx="428" cy="404" r="48"/></g>`,
  );

/** A view over hills and water, in the light of a different hour for each name. */
function place(name: string) {
  const hue = hueOf(name);
  // The remainder is 0 to 6, so the sun stands at one of seven places from 160 to 640, inside the
  // width of 800. Hue 282 leaves 2 and puts it at 320.
  const sunAt = 160 + (hue % 7) * 80;
  return svg(
    800,
    600,
    `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="hsl(${hue} 60% 72%)"/><stop offset="1" stop-color="hsl(${hue + 40} 80% 90%)"/></linearGradient></defs>
<rect width="800" height="600" fill="url(#sky)"/><circle cx="${sunAt}" cy="210" r="64" fill="hsl(${hue + 50} 95% 94%)"/>
<path d="M0 360q130-120 270-40t280-50 250 60v270H0z" fill="hsl(${hue + 20} 35% 62%)"/>
<path d="M0 430q190-90 400-20t400-30v220H0z" fill="hsl(${hue + 10} 38% 46%)"/>
<path d="M0 500q200-30 400 0t400 0v100H0z" fill="hsl(${hue} 45% 34%)"/>`,
  );
}

/**
 * The keys are the kinds a caller can ask for, so a new painter has to be listed here to be
 * reachable.
 */
const painters = { person, logo, card, parcel, pet, place, vehicle };

/** Draws a picture from a name whose words are joined by hyphens. */
export const picture = (kind: string, name: string): Reply | undefined =>
  lookUp(painters, kind)?.(name.replaceAll('-', ' '));
