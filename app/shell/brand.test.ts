import { createStore } from 'redux';
import type { AuthInfo } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { rootReducer } from '@/root/rootReducer';
import { appStyles, createThemedStyles } from '@/theme';
import { followBrand } from './brand';

const signIn: AuthInfo = {
  id: 105,
  id_token: 'token',
  refresh_token: 'refresh',
  primary_color: '#1f5c4d',
  accent_color: '#f0a93b',
  cool_color: '#3b7ff0',
  heat_color: '#f0623b',
  error_color: '#c8102e',
  logo_file_url: 'https://example.test/logo.png',
};

test('wears the colours of a property that has given all of them, until its resident signs out', () => {
  const store = createStore(rootReducer);
  followBrand(store);
  const own = appStyles.theme.getPrimary();
  const getPrimaryAfter = (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(action);
    return appStyles.theme.getPrimary();
  };
  expect(getPrimaryAfter(authAction.saveAuth({}, signIn))).toBe('#1f5c4d');
  expect(getPrimaryAfter(authAction.saveAuth({}, { ...signIn, logo_file_url: '' }))).toBe(own);
  expect(getPrimaryAfter(authAction.saveAuth({}, { ...signIn, cool_color: '3b7ff0' }))).toBe(own);
  expect(getPrimaryAfter(authAction.saveAuth({}, signIn))).toBe('#1f5c4d');
  expect(getPrimaryAfter(authAction.deauth())).toBe(own);
});

test('a renewed token leaves everything as it was drawn', () => {
  const store = createStore(rootReducer);
  followBrand(store);
  const sheet = createThemedStyles({ title: { color: appStyles.theme.primary } });
  store.dispatch(authAction.saveAuth({}, signIn));
  const drawn = sheet.title;
  store.dispatch(authAction.saveAuth({}, { ...signIn, id_token: 'renewed' }));
  expect(sheet.title).toBe(drawn);
});
