import { createServices } from '../services/server';
import { openBrowser } from './browser';
import { figures } from './figures';

/** `npm run bench -- lock` measures only what has this word in its name. */
const [wanted = ''] = process.argv.slice(2);
const chosen = figures.filter(({ name }) => name.toLowerCase().includes(wanted.toLowerCase()));

async function bench() {
  const app = await createServices({ port: 0, webRoot: process.env.WEB_ROOT || 'build/web' });
  const empty = await createServices({ port: 0, webRoot: 'build/bench/empty' });
  const pages = await createServices({ port: 0, webRoot: 'build/bench/pages' });
  const browser = await openBrowser();
  const addresses = { app: app.url, empty: empty.url, pages: pages.url };
  for (const { name, bound, measure } of chosen) {
    const { value, text } = await measure({ browser, ...addresses });
    const isSlow = !(value <= bound);
    if (isSlow) process.exitCode = 1;
    console.log(
      `${isSlow ? 'SLOW' : 'ok  '} ${name}: ${value.toFixed(2)} (at most ${bound})${text ? ` · ${text}` : ''}`,
    );
  }
  await Promise.all([browser.close(), app.close(), empty.close(), pages.close()]);
}

void bench();
