import React from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** An SVG path, filled or drawn as a line with round ends. */
export type Shape = { d: string } & ({ fill: string } | { stroke: string; strokeWidth: number });
export type DrawingProps = {
  /** The size of the coordinate system of the shapes. */
  plane: readonly [width: number, height: number];
  shapes: readonly Shape[];
  width: number;
  /** What the picture means, for screen readers. Leave it out for a decoration. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** A small vector picture. */
export const Drawing = ({ plane: [planeWidth, planeHeight], shapes, width, label, style }: DrawingProps) => (
  <Svg
    viewBox={`0 0 ${planeWidth} ${planeHeight}`}
    width={width}
    height={(width * planeHeight) / planeWidth}
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
    accessible={!!label}
    accessibilityRole="image"
    accessibilityLabel={label}
    style={style}
  >
    {shapes.map((shape) => (
      <Path key={shape.d} {...shape} />
    ))}
  </Svg>
);
