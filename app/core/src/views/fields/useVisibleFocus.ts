import { useRef, type RefObject } from 'react';
import { TextInput, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native';

const MARGIN = 12;

/**
 * Props for a scroll view that keeps the focused field in sight, above the keyboard and any button on top of it. Pass
 * your own `ref` if you scroll the view yourself too.
 */
export function useVisibleFocus(ref?: RefObject<ScrollView | null>) {
  const own = useRef<ScrollView>(null);
  const list = ref ?? own;
  const offset = useRef(0);

  const onLayout = () => {
    const field = TextInput.State.currentlyFocusedInput();
    const view = list.current;
    if (!field || !view) return;
    view.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      field.measureInWindow((_fieldX, fieldTop, _fieldWidth, fieldHeight) => {
        const hidden = fieldTop + fieldHeight + MARGIN - (top + height);
        if (hidden > 0) view.scrollTo({ y: offset.current + hidden, animated: false });
      }),
    );
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return { ref: list, onLayout, onScroll, scrollEventThrottle: 16 };
}
