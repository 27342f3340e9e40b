import React from 'react';
import { Drawing } from '@core/views/pictures/Drawing';
import { appStyles } from '@/theme';

// Letters of one round line under the roof of a house.
type Sign = { plane: readonly [number, number]; line: number; roof: string; letters: readonly string[] };

const ring = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;

const initial: Sign = {
  plane: [100, 100],
  line: 11,
  roof: 'M13 47 50 15 87 47',
  letters: ['M50 42V72Q50 86 64 86H70M32 58H68'],
};

const name: Sign = {
  plane: [667, 354],
  line: 28,
  roof: 'M182 116 326 40 470 116',
  letters: [
    'M96 158V284Q96 322 134 322M58 212H136',
    ring(218, 266, 56),
    'M326 108V322',
    'M374 212 425 322 476 212',
    ring(565, 266, 56),
    'M621 212V322',
  ],
};

function DrawnSign({ sign, width, color }: { sign: Sign; width: number; color?: string }) {
  const { getAccent, getPrimaryText } = appStyles.theme;
  const letters = sign.letters.map((d) => ({ d, stroke: color ?? getPrimaryText(), strokeWidth: sign.line }));
  const roof = { d: sign.roof, stroke: getAccent(), strokeWidth: sign.line };
  return <Drawing label="Tolva" plane={sign.plane} shapes={[...letters, roof]} width={width} />;
}

/** The app's square sign, in the theme's colours. */
export const Logo = ({ size, color }: { size: number; color?: string }) => (
  <DrawnSign sign={initial} width={size} color={color} />
);

/** The whole name, for where the app introduces itself. */
export const NameLogo = ({ height }: { height: number }) => (
  <DrawnSign sign={name} width={(height * name.plane[0]) / name.plane[1]} />
);
