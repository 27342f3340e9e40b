// As the browser checks: a second try where nobody is there to start one, and the report shows what the first one said.
if (process.env.CI) jest.retryTimes(2, { logErrorsBeforeRetry: true });
