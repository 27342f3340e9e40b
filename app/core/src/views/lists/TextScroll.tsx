import React, { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * Scrolls text that may not fit, such as large text. Only if it doesn't fit can it get the focus, so that it can be
 * scrolled by keyboard.
 */
export function TextScroll(props: ScrollViewProps) {
  const [height, setHeight] = useState(0);
  const [textHeight, setTextHeight] = useState(0);
  return (
    <ScrollView
      alwaysBounceVertical={false}
      tabIndex={textHeight > height + 1 ? 0 : undefined}
      {...props}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onContentSizeChange={(_, contentHeight) => setTextHeight(contentHeight)}
    />
  );
}
