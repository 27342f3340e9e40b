import React, { useState, type ReactElement } from 'react';
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

/** The examples of each view by its name, each as a screen would write it. The gallery prints their inputs. */
export type Examples = Record<string, ReactElement[]>;

function describe(value: unknown): string {
  if (typeof value === 'string') return JSON.stringify(value.length > 50 ? `${value.slice(0, 50)}…` : value);
  if (React.isValidElement(value)) return '{<…/>}';
  if (Array.isArray(value)) return `{[${value.length}]}`;
  if (typeof value === 'object' && value !== null) return `{{ ${Object.keys(value).join(', ')} }}`;
  return `{${String(value)}}`;
}

const inputs = (element: ReactElement) =>
  Object.entries(element.props as object)
    .filter(([name, value]) => name !== 'children' && value !== undefined)
    .map(([name, value]) =>
      value === true || typeof value === 'function' ? name : `${name}=${describe(value)}`,
    )
    .join('  ');

/** A frame for a view that fills its parent. Like a screen, it is as wide as the window. */
export const Frame = ({ children, height = 560 }: { children: ReactElement; height?: number }) => (
  <View style={[styles.frame, { height }]}>{children}</View>
);

/** A text in place of a screen's content. */
export const Note = ({ children }: { children: string }) => <Text style={styles.note}>{children}</Text>;

/**
 * Returns the view that an example is about. In a sheet's example that is the last one, after the button that opens it.
 */
function getView(example: ReactElement): ReactElement {
  if (example.type !== React.Fragment && example.type !== Frame) return example;
  const { children } = example.props as { children: ReactElement | ReactElement[] };
  return [children].flat().at(-1) ?? example;
}

/** A view above its inputs. */
export const Sample = ({ children }: { children: ReactElement }) => (
  <View style={styles.sample}>
    {children}
    <Text style={styles.inputs}>{inputs(getView(children))}</Text>
  </View>
);

type LiveProps<S> = { start: S; children: (value: S, set: (value: S) => void) => ReactElement };

/** Keeps the value for a view that leaves this to its caller. */
export function Live<S>({ start, children }: LiveProps<S>) {
  const [value, set] = useState(start);
  return <Sample>{children(value, set)}</Sample>;
}

const styles = createThemedStyles({
  sample: { gap: appStyles.space.s, marginBottom: appStyles.space.m },
  frame: {
    marginHorizontal: -appStyles.space.m,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#E7E7E7',
    overflow: 'hidden',
  },
  note: {
    ...appStyles.text.label,
    padding: appStyles.space.l,
  },
  inputs: { fontFamily: 'monospace', fontSize: 11, lineHeight: 16, color: appStyles.theme.text2 },
});
