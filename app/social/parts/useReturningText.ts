import { useState } from 'react';

type Options = {
  /** What couldn't be sent. It stands in the field again as soon as nothing else does. */
  unsentText: string;
  /** It was changed or sent again. */
  onUnsentTextTaken: () => void;
};

/** What is typed into a field whose text is shown as sent before the server has agreed. */
export function useReturningText({ unsentText, onUnsentTextTaken }: Options) {
  const [typed, setTyped] = useState('');
  function change(next: string) {
    if (unsentText && !typed) onUnsentTextTaken();
    setTyped(next);
  }
  return [typed || unsentText, change] as const;
}
