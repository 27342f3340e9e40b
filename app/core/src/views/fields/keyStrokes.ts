import type { View } from 'react-native';

type KeyStroke = { key?: string; target: unknown; currentTarget: unknown; preventDefault: () => void };

/** Makes arrow keys move the focus among `views`, which lie in rows of so many columns. */
export const arrowKeys = (views: () => readonly (View | null)[], columns: number): object => ({
  // The toolkit passes key strokes on, though its types don't know them.
  onKeyDown(stroke: KeyStroke) {
    const steps: Record<string, number> = {
      ArrowLeft: -1,
      ArrowRight: 1,
      ArrowUp: -columns,
      ArrowDown: columns,
    };
    const step = steps[stroke.key ?? ''];
    if (!step) return;
    const all = views();
    const next = all[all.findIndex((view) => view === stroke.target) + step];
    if (!next) return;
    stroke.preventDefault();
    next.focus();
  },
});

/** For what can be chosen or switched: the browser toolkit knows the space key on buttons only. */
export const spaceKey: object = {
  onKeyDown(stroke: KeyStroke) {
    if (stroke.key !== ' ' || stroke.target !== stroke.currentTarget) return;
    stroke.preventDefault(); // the page would scroll
    (stroke.currentTarget as HTMLElement).click();
  },
};

/** For a text that can be pressed: unlike a button, it doesn't know the keyboard. */
export const enterKey = (press: () => void): object => ({
  onKeyDown: ({ key }: KeyStroke) => key === 'Enter' && press(),
});

/** A browser takes the focus, and with it the keyboard, out of the field when something beside it is pressed. */
export const keepsFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };
