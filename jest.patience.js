// Only a hung test takes this long, also on a machine that is busy with other things.
jest.setTimeout(120_000);

// Like the browser checks: a second try where nobody is there to start one. The report shows what the first one said.
if (process.env.CI) jest.retryTimes(2, { logErrorsBeforeRetry: true });
