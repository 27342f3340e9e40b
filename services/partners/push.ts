import { anyone } from '../http/routes';

/**
 * The notifications of a phone without a phone. One that was tapped waits until the app starts: the browser build
 * asks for it once with GET `/opened` and is given `{notification}`, or `{}` when it was started in another way.
 */
export const pushRoutes = [
  anyone.get('/opened', ({ world }) => {
    const notification = world.tapped;
    world.tapped = undefined;
    return { notification };
  }),
];
