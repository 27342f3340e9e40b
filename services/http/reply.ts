/** What a route gives when its answer isn't plain data: texts, bytes and streams go out as they are, the rest as JSON. */
export class Reply {
  constructor(
    readonly body: unknown,
    readonly headers: Record<string, string> = {},
    readonly status = 200,
  ) {}
}

/** Thrown by a route: the error answer of every service. */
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

/** The page of a list that the query asks for; its headers say where the list stands. */
export function pageOf<Item>(list: readonly Item[], query: URLSearchParams, size: number): Reply {
  const page = Number(query.get('page')) || 1;
  return new Reply(list.slice((page - 1) * size, page * size), {
    'total-pages': String(Math.max(1, Math.ceil(list.length / size))),
    'page-number': String(page),
  });
}
