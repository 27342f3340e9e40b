import React, { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * Scrolls text that may be longer than its place, as with a resident's large type. Only then does it take the focus, so
 * that the keyboard can scroll it too.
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
