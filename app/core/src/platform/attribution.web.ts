import type { LinkParams } from './attribution';
import { openingPage } from './openingPage';

/** Converts "true", "false" and JSON records, since an address has them as text. */
function readField(text: string): unknown {
  if (!/^(true|false|\{.*\})$/s.test(text)) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The page's own address is the link that opened the app. */
export function watchLinks(listener: (params: LinkParams) => void): () => void {
  const fields = [...openingPage.fields];
  if (fields.length === 0) return () => {};
  const timer = setTimeout(() =>
    listener(Object.fromEntries(fields.map(([name, text]) => [name, readField(text)]))),
  );
  return () => clearTimeout(timer);
}
