import { createServer, type IncomingHttpHeaders } from 'http';
import type { AddressInfo } from 'net';

export type Received = {
  method: string;
  /** The path and the query, still encoded. */
  url: string;
  headers: IncomingHttpHeaders;
  body: string;
};
/** If there is no answer, the server closes the connection. */
export type Answer = { status?: number; body?: unknown } | undefined;

/** A real server for tests of requests. `received` lists the requests, oldest first. */
export async function startTestServer(answer: (request: Received) => Answer | Promise<Answer>) {
  const received: Received[] = [];
  const server = createServer(async (request, response) => {
    const { method = '', url = '', headers } = request;
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk);
    const entry = { method, url, headers, body: Buffer.concat(chunks).toString() };
    received.push(entry);
    const reply = await answer(entry);
    if (!reply) return response.destroy();
    response.statusCode = reply.status ?? 200;
    response.setHeader('content-type', 'application/json');
    response.end(reply.body === undefined ? '' : JSON.stringify(reply.body));
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  const { port } = server.address() as AddressInfo;
  return {
    origin: `http://127.0.0.1:${port}`,
    received,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}
