import { getPathFromState, getStateFromPath } from '@react-navigation/native';
import { onboardingLinks } from './routes';

test('a reload of the sign-up screens keeps the invitation', () => {
  const linkData = { token: 'invited', first_name: 'Zoë & Co', email: 'zoe+home@example.test' };
  for (const name of ['SignUp', 'SignUpForm']) {
    const path = getPathFromState({ routes: [{ name, params: { linkData } }] }, onboardingLinks);
    expect(getStateFromPath(path, onboardingLinks)?.routes.at(-1)).toMatchObject({
      name,
      params: { linkData },
    });
  }
});

test('a damaged invitation in the address opens its screen all the same', () => {
  const state = getStateFromPath('/sign-up?linkData=[object Object]', onboardingLinks);
  expect(state?.routes.at(-1)).toMatchObject({ name: 'SignUp', params: { linkData: { token: '' } } });
});
