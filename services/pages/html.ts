import { Reply } from '../http/reply';

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
export const escaped = (text: string) => text.replace(/[&<>"']/g, (sign) => entities[sign] ?? sign);

const style = `
  body { margin: 0; background: #f4f6fa; color: #1d2433; font: 16px/1.5 system-ui, sans-serif }
  main { max-width: 34rem; margin: 0 auto; padding: 2rem 1.25rem }
  h1 { font-size: 1.5rem; margin: 0 0 1rem }
  button { display: block; width: 100%; margin: .5rem 0; padding: .75rem 1rem; text-align: left; font: inherit;
    background: #fff; border: 1px solid #d5dbe6; border-radius: 10px; cursor: pointer }
  button:hover, button:focus-visible { border-color: #3563e9 }
  small { color: #5b6478; display: block }`;

/** The app can't see where a link in a frame leads, so the page asks the app to open it. */
const script = `
  if (parent !== self)
    addEventListener('click', (event) => {
      const link = event.target.closest('a[href]');
      if (!link) return;
      event.preventDefault();
      parent.postMessage({ goTo: link.href }, '*');
    });`;

/** `content` is markup; texts from outside go through `escaped`. */
export const page = (title: string, content: string) =>
  new Reply(
    `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title>
<style>${style}</style><script>${script}</script></head><body><main><h1>${escaped(title)}</h1>${content}</main></body></html>`,
    { 'content-type': 'text/html; charset=utf-8' },
  );

export const article = (title: string, paragraphs: string[]) =>
  page(title, paragraphs.map((text) => `<p>${escaped(text)}</p>`).join('\n'));
