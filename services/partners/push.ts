import { PassThrough, type Readable } from 'node:stream';
import { Reply } from '../http/reply';
import { anyone } from '../http/routes';

/** Sends tapped notifications to the open pages of the app. If none is open, they wait until the app starts. */
export function createTaps() {
  const pages = new Set<PassThrough>();
  let waiting: unknown[] = [];
  const write = (page: PassThrough, notification: unknown) =>
    page.write(`data: ${JSON.stringify(notification)}\n\n`);

  return {
    add(notification: unknown) {
      if (pages.size === 0) waiting.push(notification);
      for (const page of pages) write(page, notification);
    },
    listen(): Readable {
      const page = new PassThrough();
      page.on('close', () => pages.delete(page));
      pages.add(page);
      page.write(':\n\n'); // the browser counts the connection as open only after a first line
      for (const notification of waiting) write(page, notification);
      waiting = [];
      return page;
    },
    clear() {
      waiting = [];
    },
  };
}
export type Taps = ReturnType<typeof createTaps>;

/** The browser build listens here for as long as a resident is signed in. */
export const pushRoutes = [
  anyone.get('/taps', ({ world }) => new Reply(world.taps.listen(), { 'content-type': 'text/event-stream' })),
];
