// Only a hung test takes this long, even on a busy machine.
jest.setTimeout(120_000);

// In CI failed tests are repeated, like the browser checks. The report also shows the errors of the first attempt.
if (process.env.CI) jest.retryTimes(2, { logErrorsBeforeRetry: true });
