import { ApiError } from '../api/apiError';
import { toFailure } from './chat';

test.each([
  ['refuses the message', 400_108, { hasLeft: true, status: 400 }],
  ['refuses it because the channel is frozen', 900_050, { hasLeft: true, status: 900 }],
  ['gave no answer', 800_180, { hasLeft: true, status: undefined }],
  ['was never asked', 800_101, { hasLeft: false, status: undefined }],
])('a failure of the partner’s client says that the service %s', (_, code, told) => {
  const error = toFailure(Object.assign(new Error('No'), { code }));
  const status = error instanceof ApiError ? error.statusCode : undefined;
  expect({ hasLeft: error instanceof ApiError, status }).toEqual(told);
});
