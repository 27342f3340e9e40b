import { AxeBuilder } from '@axe-core/playwright';
import { expect, test as base, type Page } from '@playwright/test';
import { createServices, type Services } from '../services/server';

type Recorded = {
  n: number;
  service: string;
  method: string;
  path: string;
  query: Record<string, string>;
  operation?: string;
  body?: unknown;
  headers: Record<string, string>;
  status: number;
};

/** Lets a check read and control the local services while a resident uses the app. */
function controls(url: string) {
  const call = async (method: string, path: string, body?: unknown) => {
    const reply = await fetch(`${url}/__dev/${path}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${path}: ${reply.status} ${await reply.text()}`);
    return reply.json();
  };
  return {
    url,
    reset: () => call('POST', 'reset'),
    state: () => call('GET', 'state'),
    change: (state: object) => call('PATCH', 'state', state),
    rule: (rule: object) => call('POST', 'rules', rule),
    release: (hold: string) => call('POST', 'release', { hold }),
    expire: (token: 'id' | 'payment') => call('POST', 'expire', { token }),
    socket: (message: object) => call('POST', 'socket', message),
    push: (message: object) => call('POST', 'push', message),
    /** Writes a message, or cuts all connections with `open: false`. */
    chat: (message: object) => call('POST', 'chat', message),
    async requests(match: Partial<Recorded> = {}): Promise<Recorded[]> {
      const all: Recorded[] = await call('GET', 'requests');
      const wanted = Object.entries(match);
      return all.filter((request) =>
        wanted.every(([key, value]) => request[key as keyof Recorded] === value),
      );
    },
  };
}

type Fixtures = { services: ReturnType<typeof controls> };

type Worker = {
  /** The build that the checks of a file open. */
  webRoot: string;
  server: Services;
};

export const test = base.extend<Fixtures, Worker>({
  webRoot: [process.env.WEB_ROOT || 'build/web', { option: true, scope: 'worker' }],
  server: [
    async ({ webRoot }, use) => {
      const server = await createServices({ port: 0, webRoot });
      await use(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ server }, use) => use(server.url),
  services: [
    async ({ server }, use) => {
      const services = controls(server.url);
      await services.reset();
      await use(services);
    },
    { auto: true }, // also resets the services for checks that don't use them
  ],
});
export { expect };

/** Signs in by the form, as a resident does. */
export async function signIn(page: Page, email: string, password = 'tolva-demo') {
  await page.getByTestId('login_usernameInput').fill(email);
  await page.getByTestId('login_passwordInput').fill(password);
  await page.getByTestId('login_loginBtn').click();
}

/** Checks that the screen is accessible to everybody, as far as a program can tell. */
export async function expectAccessible(page: Page) {
  const findFaults = async () => {
    const { violations } = await new AxeBuilder({ page }).analyze();
    const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
    return serious.flatMap(({ nodes }) =>
      nodes.map(({ html, failureSummary }) => `${html}\n${failureSummary}`),
    );
  };
  await expect.poll(findFaults, { timeout: 60_000 }).toEqual([]); // repeated while something is still moving or fading
}

/** Whether nothing lies over the element. Runs in the page. What has just opened can't be pressed for a moment. */
function getIsOnTop(element: Element) {
  const { x, y, width, height } = element.getBoundingClientRect();
  return document.elementFromPoint(x + width / 2, y + height / 2) === element;
}

/**
 * Returns the content of a frame once it has stopped moving and nothing lies over it. Clicks inside the frame don't
 * check this.
 */
export async function openFrame(page: Page, title: string) {
  const frame = page.locator(`iframe[title="${title}"]`);
  await expect.poll(() => frame.evaluate(getIsOnTop)).toBe(true);
  await (await frame.elementHandle())?.waitForElementState('stable');
  return frame.contentFrame();
}

/** Simulates that the resident uses another app while `pass` moves the clock. */
export async function whileAway(page: Page, pass: () => Promise<void>) {
  const show = (state: 'hidden' | 'visible') =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await show('hidden');
  await pass();
  await show('visible');
}

export async function signOut(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'App Settings' }).click();
  await page.getByText('Log out', { exact: true }).click();
  await page.getByTestId('dialog-Log out').click();
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
}

const png = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

/** Presses the button that opens the browser's file chooser, and chooses a picture. */
export async function chooseFile(page: Page, button: string, name = 'photo.png', buffer: Buffer = png) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button, exact: true }).click();
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer });
}
