import React, { useId, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayerProps } from './Layer';

/** A new layer takes the keyboard's focus and gives it back when it goes; what is covered can't be reached. */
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
      if (isFree && before instanceof HTMLElement) setTimeout(() => before.focus({ preventScroll: true })); // once it can be reached again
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
    pointerEvents: 'box-none', // a browser knows it only from a sheet
    outlineStyle: 'solid', // the browser's own ring has a style that knows no width
    outlineWidth: 0,
  },
});
