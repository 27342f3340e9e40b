import ownServers from './ownServers';

jest.mock('@expo/env', () => ({ loadProjectEnv: () => undefined })); // whoever runs the tests may have settings of their own

const names = Object.keys(ownServers).map((name) => `EXPO_PUBLIC_${name}`);
const all = Object.fromEntries(names.map((name) => [name, 'https://api.example.test']));
const before = process.env;
afterEach(() => {
  process.env = before;
});

/** Reads the configuration as each build does. */
function build(settings: Record<string, string | undefined>) {
  process.env = { ...before, ...Object.fromEntries(names.map((name) => [name, undefined])), ...settings };
  jest.isolateModules(() => void jest.requireActual('../../../app.config'));
}

test.each<[string, Record<string, string | undefined>, string | undefined]>([
  ['the local services', {}, undefined],
  ['real servers', { ...all, EXPO_PUBLIC_SOCKET_URL: 'wss://api.example.test' }, undefined],
  ['an address missing', { ...all, EXPO_PUBLIC_PAYMENT_URL: undefined }, 'EXPO_PUBLIC_PAYMENT_URL'],
  ['a mistyped one', { ...all, EXPO_PUBLIC_API_URL: 'api.example.test' }, 'EXPO_PUBLIC_API_URL'],
])('a build with %s', (_what, settings, named) => {
  if (named) expect(() => build(settings)).toThrow(new RegExp(`: ${named}$`));
  else expect(() => build(settings)).not.toThrow();
});
