import { follow, getStart, type Place, type SetupEvent } from './setup';

const all = { plaid: true, captureCheck: true };
const bankOnly = { plaid: true, achPlaidOnly: true };

test.each([
  [{}, false, 'form'],
  [{ captureCheck: true }, false, 'ways'],
  [all, true, 'ways'],
  [bankOnly, false, 'link'],
  [bankOnly, true, 'accounts'],
])('with %j and linked accounts (%s) it begins at "%s"', (options, hasAccounts, place) => {
  expect(getStart(options, hasAccounts)).toBe(place);
});

const walks: [typeof all | typeof bankOnly, Place, SetupEvent[], Place | 'out'][] = [
  [all, 'ways', ['linked', 'closed'], 'ways'],
  [all, 'ways', ['linkedAlone', 'accepted'], 'holder'],
  [all, 'ways', ['linkedAlone', 'closed'], 'out'],
  [all, 'ways', ['leftBank'], 'formAlone'],
  [all, 'ways', ['showAccounts', 'failed', 'typeIn'], 'formAlone'],
  [all, 'ways', ['showAccounts', 'closed'], 'ways'],
  [all, 'ways', ['typeIn', 'takePhoto', 'back'], 'ways'],
  [all, 'form', ['linked'], 'form'], // ignored: the resident has opened the form meanwhile
  [bankOnly, 'link', ['leftBank'], 'out'],
  [bankOnly, 'link', ['linked', 'failed'], 'out'],
  [bankOnly, 'accounts', ['closed'], 'out'],
  [bankOnly, 'link', ['failed', 'back'], 'out'],
];
test.each(walks)('%j: from "%s" %j leads to "%s"', (options, start, events, end) => {
  const walk = (place: Place | 'out', event: SetupEvent) =>
    place === 'out' ? place : follow(place, event, options);
  expect(events.reduce(walk, start)).toBe(end);
});
