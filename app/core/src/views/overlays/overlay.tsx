import React, { useEffect, useId, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { createLiveValue, useLiveValue } from '../../hooks/liveValue';
import { Layer, type DialogProps } from './Layer';
import { followMotionSetting } from '../phone/motionSetting';
import { useContextBridges } from './contextBridge';
import { useBack } from './useBack';

// Everything that lies over the app (sheets, dialogs, menus) is drawn by one host at the root, in the order it was
// opened. React Native's own Modal won't do: iOS shows only one at a time, and pickers can't open while one is closing.

type OpenOverlay = DialogProps & {
  id: string;
  node: React.ReactNode;
  /** See `useBack`. */
  onBack?: () => void;
  /** It is closing, so the layer below can be used again. */
  leaving: boolean;
  /** See `whenUncovered`. */
  staysOpen?: boolean;
};

const layers = createLiveValue<readonly OpenOverlay[]>([]);

type OverlayProps = DialogProps & {
  children: React.ReactNode;
  onBack?: () => void;
  leaving?: boolean;
  staysOpen?: boolean;
};

/**
 * For a link or notification that opens a screen: closes all sheets and dialogs first, then calls `open`. Returns the
 * function that cancels this.
 */
export function whenUncovered(open: () => void): () => void {
  const left = new Set<string>();
  function uncover() {
    const top = layers.get().findLast(({ leaving }) => !leaving);
    if (!top) {
      stop();
      open();
    } else if (!top.staysOpen && !left.has(top.id)) {
      left.add(top.id); // once: it may ask whether to close
      top.onBack?.();
    }
  }
  const stop = layers.subscribe(uncover);
  uncover();
  return stop;
}

/** Renders its children over the whole app. They see the contexts that `contextBridge` carries. */
export function Overlay({ children, onBack, leaving = false, staysOpen, role, label }: OverlayProps) {
  const id = useId();
  const provide = useContextBridges();
  useLayoutEffect(() => {
    const layer = { id, node: provide(children), onBack, leaving, staysOpen, role, label };
    const all = layers.get();
    const isKnown = all.some((other) => other.id === id);
    layers.set(isKnown ? all.map((other) => (other.id === id ? layer : other)) : [...all, layer]);
  });
  useLayoutEffect(() => () => layers.set(layers.get().filter((layer) => layer.id !== id)), [id]);
  return null;
}

/**
 * Rendered once, at the root, around the app: `<OverlayHost><Navigation /></OverlayHost>`.
 * While a sheet or dialog is open, keyboards and screen readers can't reach the app below.
 */
export function OverlayHost({ children }: { children?: React.ReactNode }) {
  const all = useLiveValue(layers);
  const top = all.findLastIndex((layer) => !layer.leaving);
  useEffect(followMotionSetting, []);
  useBack(top >= 0, all[top]?.onBack);
  return (
    <>
      {children && (
        <Layer covered={top >= 0} style={styles.app}>
          {children}
        </Layer>
      )}
      {all.map((layer, index) => (
        <Layer
          key={layer.id}
          covered={index < top}
          dialog={!layer.leaving}
          role={layer.role}
          label={layer.label}
          style={StyleSheet.absoluteFill}
        >
          {layer.node}
        </Layer>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
