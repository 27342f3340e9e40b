import type { View } from 'react-native';

type KeyStroke = { key?: string; target: unknown; currentTarget: unknown; preventDefault: () => void };

/** Makes arrow keys move the focus among `views`, which are arranged in rows with this number of columns. */
export const arrowKeys = (views: () => readonly (View | null)[], columns: number): object => ({
  // The toolkit passes `onKeyDown` on, although its types lack it.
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

/** Makes the space key press radio buttons, check boxes and switches: the browser toolkit does so only for buttons. */
export const spaceKey: object = {
  onKeyDown(stroke: KeyStroke) {
    if (stroke.key !== ' ' || stroke.target !== stroke.currentTarget) return;
    stroke.preventDefault(); // the page would scroll
    (stroke.currentTarget as HTMLElement).click();
  },
};

/** Makes the Enter key press a text that isn't a button. */
export const enterKey = (press: () => void): object => ({
  onKeyDown: ({ key }: KeyStroke) => key === 'Enter' && press(),
});

/** Keeps the focus in the field, and the keyboard open, when the button beside it is pressed. */
export const keepsFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };
