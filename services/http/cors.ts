// Phones on the same network and the live-reload server have other origins than the services. Any page may send
// requests, since callers are recognised by tokens alone, never by cookies.

const allowedHeaders = [
  'authorization',
  'content-type',
  'x-api-version',
  'x-client-type',
  'x-client-version',
  'x-api-key',
  'internal-api-key',
];

/** Without the paging headers a list stops after its first page. */
export const corsHeaders = {
  'access-control-allow-origin': '*',
  'access-control-expose-headers': 'total-pages, page-number',
};

export const preflightHeaders = {
  ...corsHeaders,
  'access-control-allow-methods': 'GET, HEAD, POST, PUT, PATCH, DELETE',
  'access-control-allow-headers': allowedHeaders.join(', '),
  'access-control-max-age': '600',
};
