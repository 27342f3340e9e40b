import { log } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { sentry } from '@core/services/sentry';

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
