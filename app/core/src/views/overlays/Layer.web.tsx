import React, { useId, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayerProps } from './Layer';

/** Moves the keyboard's focus into a dialog that opens and back when it closes. Layers below are inert. */
export function Layer({ covered, dialog, role = 'dialog', label, style, children }: LayerProps) {
  const view = useRef<View>(null);
  const headingId = useId();

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    element.inert = covered;
  }, [covered]);

  useLayoutEffect(() => {
    if (!dialog) return;
    const element = view.current as unknown as HTMLElement;
    const before = document.activeElement;
    if (!element.contains(before)) element.focus({ preventScroll: true });
    return () => {
      const focused = document.activeElement;
      const isFree = !focused || focused === document.body || element.contains(focused);
      if (isFree && before instanceof HTMLElement) setTimeout(() => before.focus({ preventScroll: true })); // once the layer below is no longer inert
    };
  }, [dialog]);

  useLayoutEffect(() => {
    if (!dialog || label) return;
    const element = view.current as unknown as HTMLElement;
    function takeName() {
      const heading = element.querySelector('h1, h2, h3');
      if (!heading) return element.removeAttribute('aria-labelledby');
      heading.id ||= headingId;
      element.setAttribute('aria-labelledby', heading.id);
    }
    takeName();
    const observer = new MutationObserver(takeName); // the heading may come later, or change with the steps of a wizard
    observer.observe(element, { childList: true, subtree: true });
    return () => observer.disconnect();
  }, [dialog, label, headingId]);

  return (
    <View
      ref={view}
      style={[style, styles.layer]}
      role={dialog === undefined ? undefined : role}
      aria-label={label}
      aria-modal={role === 'menu' ? undefined : dialog}
      tabIndex={dialog ? -1 : undefined}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    pointerEvents: 'box-none', // the browser toolkit ignores it in inline styles
    outlineStyle: 'solid', // `outlineWidth` has no effect on the browser's default style
    outlineWidth: 0,
  },
});
