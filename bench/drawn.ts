import type { Page } from '@playwright/test';

type Fiber = { flags: number; child: Fiber | null; sibling: Fiber | null; alternate: Fiber | null };
type Counting = typeof globalThis & { drawn: number };

/** React's flag for a component that it has called while rendering. */
const PERFORMED_WORK = 1;

/** Runs in the page before React. React reports every render to its developer tools, even in production builds. */
function countComponents(performedWork: number) {
  const counting = globalThis as Counting;
  counting.drawn = 0;
  function visit(first: Fiber | null) {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      if (fiber.flags & performedWork) counting.drawn++;
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child); // otherwise nothing below has rendered
    }
  }
  const tools = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_: number, root: { current: Fiber }) => visit(root.current),
    onCommitFiberUnmount: () => undefined,
    onPostCommitFiberRoot: () => undefined,
  };
  Object.assign(globalThis, { __REACT_DEVTOOLS_GLOBAL_HOOK__: tools });
}

/** Has to be called before the page is opened. */
export const watchDrawing = (page: Page) => page.addInitScript(countComponents, PERFORMED_WORK);

/** Counts the components that render because of `act`. A busy machine doesn't change their number. */
export async function countDrawn(page: Page, act: () => Promise<unknown>): Promise<number> {
  const read = () => page.evaluate(() => (globalThis as Counting).drawn);
  const before = await read();
  await act();
  await page.waitForTimeout(1500);
  return (await read()) - before;
}
