import { createServices } from '../services/server';
import { openBrowser } from './browser';
import { benchPages } from './pages';
import { benchStart } from './start';

type Result = { name: string; text: string; value: number; bound: number };

function print({ name, text, value, bound }: Result): void {
  const mark = value <= bound ? 'ok  ' : 'SLOW';
  console.log(`${mark} ${name}: ${value.toFixed(2)} (at most ${bound}) · ${text}`);
}

async function bench() {
  const app = await createServices({ port: 0, webRoot: process.env.WEB_ROOT || 'build/web' });
  const empty = await createServices({ port: 0, webRoot: 'build/bench/empty' });
  const pages = await createServices({ port: 0, webRoot: 'build/bench/pages' });
  const browser = await openBrowser();
  const results: Result[] = [
    ...(await benchStart(browser, app.url, empty.url)),
    ...(await benchPages(browser, pages.url)),
  ];
  results.forEach(print);
  await Promise.all([browser.close(), app.close(), empty.close(), pages.close()]);
  process.exitCode = results.some(({ value, bound }) => value > bound) ? 1 : 0;
}

void bench();
