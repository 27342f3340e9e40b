import { getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import { linkPrefix } from '@core/utils/linkPrefix';
import { followLink } from './followLink';

// A link may come while the shell that knows its screen isn't shown: it waits for the sign-in, for instance.

type Links = LinkingOptions<ReactNavigation.RootParamList>['config'];

let waiting: string | undefined;
let shown: Links;

const leadsInto = (links: Links, link: string) =>
  link.startsWith(linkPrefix) && !!getStateFromPath(link.slice(linkPrefix.length), links);

function follow(): void {
  if (!waiting || !shown || !leadsInto(shown, waiting)) return;
  const link = waiting;
  waiting = undefined;
  followLink(link, (error) => `Unable to follow a link. ${error}`);
}

export const incomingLinks = {
  /** Only the last one counts. */
  receive(link: string): void {
    waiting = link;
    follow();
  },
  /** Of the shell whose screens can be reached now; none while one replaces the other. */
  setShown(links: Links): void {
    shown = links;
    follow();
  },
};
