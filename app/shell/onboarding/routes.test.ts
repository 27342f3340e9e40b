import { addressOf, stateOf } from '@core/services/screenTable';
import { onboardingLinks } from './routes';

test('a reload of the sign-up screens keeps the invitation', () => {
  const linkData = { token: 'invited', first_name: 'Zoë & Co', email: 'zoe+home@example.test' };
  for (const name of ['SignUp', 'SignUpForm']) {
    const address = addressOf(onboardingLinks, {
      routes: [{ name, params: { linkData, socialData: { token: 'private' } } }],
    });
    expect(address).not.toContain('private');
    expect(stateOf(onboardingLinks, address)?.routes.at(-1)).toMatchObject({ name, params: { linkData } });
  }
});

test('a damaged invitation in the address opens its screen all the same', () => {
  const state = stateOf(onboardingLinks, '/sign-up?linkData=[object Object]');
  expect(state?.routes.at(-1)).toMatchObject({ name: 'SignUp', params: { linkData: { token: '' } } });
});
