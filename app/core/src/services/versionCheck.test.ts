import { Alert, Linking } from 'react-native';
import { checkVersion } from './versionCheck';

jest.mock('../config', () => ({
  config: { APP_UPGRADE_URL: 'https://versions.test', APP_UPGRADE_KEY: 'key' },
}));

const application = {
  appId: '42',
  appName: 'Tolva',
  appVersion: '1.0.0',
  platform: 'ios',
  environment: 'test',
} as const;
const request = jest.fn();
const dialog = jest.spyOn(Alert, 'alert').mockImplementation();
const openStore = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
const reply = (status: number, body: object) => ({ status, json: async () => body });
const buttons = () => dialog.mock.lastCall?.[2] ?? [];

beforeEach(() => {
  jest.clearAllMocks();
  request.mockReset();
  Object.assign(globalThis, { fetch: request });
});

test('an offered version can wait', async () => {
  request.mockResolvedValue(reply(200, { found: true, forceUpgrade: false, message: 'Better locks' }));
  await checkVersion(application);
  expect(request).toHaveBeenCalledWith(
    'https://versions.test/api/v1/versions/check?app_name=Tolva&app_version=1.0.0&platform=ios&environment=test',
    { headers: { 'x-api-key': 'key' } },
  );
  expect(dialog).toHaveBeenCalledWith('Please Update', 'Better locks', expect.anything());
  expect(buttons().map(({ text }) => text)).toEqual(['Later', 'Update Now']);
});

test('a demanded version leaves no way but the store', async () => {
  request.mockResolvedValue(reply(200, { found: true, forceUpgrade: true, message: 'Too old' }));
  await checkVersion(application);
  expect(buttons().map(({ text }) => text)).toEqual(['Update Now']);
  buttons()[0]?.onPress?.();
  expect(openStore).toHaveBeenCalledWith('https://apps.apple.com/app/id42');
  expect(dialog).toHaveBeenCalledTimes(2);
});

test.each([
  ['nothing newer', reply(200, { found: false })],
  ['a refusal', reply(403, { found: true, message: 'Unknown key' })],
])('%s shows no dialog', async (_case, answer) => {
  request.mockResolvedValue(answer);
  await checkVersion(application);
  expect(request).toHaveBeenCalledTimes(1);
  expect(dialog).not.toHaveBeenCalled();
});

test('nothing is asked without the name of the app', async () => {
  await checkVersion({ ...application, appName: '' });
  expect(request).not.toHaveBeenCalled();
});
