/*
 * Checks that a tap sent before a page connects is kept, that later taps follow in order, and that
 * an untapped push does not arrive.
 */
import { startServices } from '../testing';

const { control, url } = startServices();

it('hands a tapped notification to the page that is open, or to the next one', async () => {
  const tap = (id: number) => control('push', { tapped: true, data: { id } });
  await tap(1);
  const page = new AbortController();
  const { body } = await fetch(`${url()}/push/taps`, { signal: page.signal });
  await control('push', { data: { id: 2 } });
  await tap(3);

  const reader = body?.pipeThrough(new TextDecoderStream()).getReader();
  let received = '';
  // One read may hold part of an event or several, so text is collected until the last expected id
  // appears.
  while (!received.includes('"id":3')) received += (await reader?.read())?.value ?? '';
  expect(received.match(/"id":\d/g)).toEqual(['"id":1', '"id":3']);
  page.abort();
});
