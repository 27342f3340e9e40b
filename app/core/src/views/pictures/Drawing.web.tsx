import React from 'react';
import { View } from 'react-native';
import type { DrawingProps } from './Drawing';

/** Browsers draw SVG themselves; phones need a library. */
export const Drawing = ({ plane: [planeWidth, planeHeight], shapes, width, label, style }: DrawingProps) => (
  <View role={label ? 'img' : 'presentation'} aria-label={label} style={style}>
    <svg
      aria-hidden
      viewBox={`0 0 ${planeWidth} ${planeHeight}`}
      width={width}
      height={(width * planeHeight) / planeWidth}
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {shapes.map((shape) => (
        <path key={shape.d} {...shape} />
      ))}
    </svg>
  </View>
);
