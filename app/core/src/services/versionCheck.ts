import { joinAddress } from '../api/address';
import { config } from '../config';
import type { PhoneOS } from '../platform/os';
import { alert } from '../views/overlays/dialogs';
import { browser } from './browser';
import { log } from './logger';

export type CheckedApplication = {
  /** The store's id of the app. */
  appId: string;
  appName: string;
  appVersion: string;
  platform: PhoneOS;
  environment: string;
};
type Answer = { found?: boolean; forceUpgrade?: boolean; message?: string };

const TRIES = 4;
const PAUSE_MS = 1000;

const storePage = ({ platform, appId }: CheckedApplication) =>
  platform === 'ios'
    ? `https://apps.apple.com/app/id${encodeURIComponent(appId)}`
    : `https://play.google.com/store/apps/details?id=${encodeURIComponent(appId)}`;

/** Tries again if there is no reply or a server error. */
async function ask(url: string, tries: number): Promise<Response> {
  try {
    const reply = await fetch(url, { headers: { 'x-api-key': config.APP_UPGRADE_KEY } });
    if (reply.status < 500 || tries === 1) return reply;
  } catch (error) {
    if (tries === 1) throw error;
  }
  await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  return ask(url, tries - 1);
}

async function readAnswer({
  appName,
  appVersion,
  platform,
  environment,
}: CheckedApplication): Promise<Answer> {
  const query = new URLSearchParams({ app_name: appName, app_version: appVersion, platform, environment });
  const reply = await ask(joinAddress(config.APP_UPGRADE_URL, `/api/v1/versions/check?${query}`), TRIES);
  const answer: Answer = await reply.json();
  if (reply.status === 200) return answer;
  log('no version information', answer.message);
  return {};
}

function offerUpgrade(application: CheckedApplication, { forceUpgrade, message }: Answer): void {
  const update = () => browser.open(storePage(application), false);
  if (!forceUpgrade) {
    alert('Please Update', message, [
      { text: 'Later', style: 'cancel' },
      { text: 'Update Now', onPress: update },
    ]);
    return;
  }
  // The resident can't go on without the update: the dialog is there again when they come back from the store.
  const insist = () =>
    alert('Please Update', message, [
      {
        text: 'Update Now',
        onPress: () => {
          update();
          insist();
        },
      },
    ]);
  insist();
}

/** Offers or demands a newer version of the app. Never fails, and does nothing if something isn't configured. */
export async function checkVersion(application: CheckedApplication): Promise<void> {
  const isComplete = Object.values(application).every(Boolean);
  if (!isComplete || !config.APP_UPGRADE_KEY || !config.APP_UPGRADE_URL) return;
  try {
    const answer = await readAnswer(application);
    if (answer.found) offerUpgrade(application, answer);
  } catch (error) {
    log('version check failed', error);
  }
}
