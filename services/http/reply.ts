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
