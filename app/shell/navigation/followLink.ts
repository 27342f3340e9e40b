import { openingLink } from '@core/platform/openingLink';
import { log } from '@core/utils/logger';
import { navigation } from '@core/utils/navigation';
import { sentry } from '@core/utils/sentry';

/** A link that leads to no screen leaves the resident where he is; `explain` words the report. */
export function followLink(link: string, explain: (error: unknown) => string): void {
  try {
    navigation.navigateWithLink(link);
  } catch (error) {
    const message = explain(error);
    log(message);
    sentry.captureException(new Error(message), { link });
  }
}

let isFollowed = false;

/** Once in a run, as soon as somebody is signed in; the next resident has nothing to do with it. */
export async function followOpeningLink(): Promise<void> {
  if (isFollowed) return;
  isFollowed = true;
  const link = await openingLink.get();
  if (link) followLink(link, (error) => `Unable to follow the opening link. ${error}`);
}
