import { withoutSecrets } from './secrets';

test.each([
  ['https://api.test/users/check_token/abc123?x=1', 'https://api.test/users/check_token/…?x=1'],
  ['tolva://sign-up?login_token=abc&unit=4B', 'tolva://sign-up?login_token=…&unit=4B'],
  ['fb1://authorize#access_token=abc&state=x', 'fb1://authorize#access_token=…&state=x'],
  ['sent Bearer abc.def', 'sent Bearer …'],
  ['{"id_token":"eyJhbGciOi.eyJzdWIi.x-_1"}', '{"id_token":"…"}'],
  ['https://api.test/units/4/documents', 'https://api.test/units/4/documents'],
])('%s is reported as %s', (text, reported) => {
  expect(withoutSecrets({ url: text })).toEqual({ url: reported });
});

test('fields that hold secrets are emptied at any depth, and what merely contains them stays', () => {
  const state = {
    authorization: { isAuth: true, refreshToken: 'abc', paymentTokenInfo: { access_token: 'def' } },
    access_code: 4711,
    token: '',
  };
  expect(withoutSecrets(state)).toEqual({
    authorization: { isAuth: true, refreshToken: '…', paymentTokenInfo: { access_token: '…' } },
    access_code: '…',
    token: '',
  });
});
