/** What a route returns if it isn't plain data. Texts, bytes and streams are sent as they are, the rest as JSON. */
export class Reply {
  constructor(
    readonly body: unknown,
    readonly headers: Record<string, string> = {},
    readonly status = 200,
  ) {}
}

/** Thrown by routes, and sent as the error reply that all services have in common. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly code = 'request_refused',
  ) {
    super(message);
  }
  get reply() {
    return new Reply({ friendly_error: this.message, error_code: this.code }, {}, this.status);
  }
}

/** The page of a list that the query requests. The headers have its number and the number of pages. */
export function pageOf<Item>(list: readonly Item[], query: URLSearchParams, size: number): Reply {
  const page = Number(query.get('page')) || 1;
  return new Reply(list.slice((page - 1) * size, page * size), {
    'total-pages': String(Math.max(1, Math.ceil(list.length / size))),
    'page-number': String(page),
  });
}
