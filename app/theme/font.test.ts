/** The sizes that the resident sees with this text size setting. */
function getShownSizes(fontScale: number) {
  let sizes: Record<string, number> = {};
  jest.isolateModules(() => {
    const { Dimensions } = jest.requireActual<typeof import('react-native')>('react-native');
    Dimensions.set({ window: { width: 360, height: 640, scale: 2, fontScale } });
    const { font } = jest.requireActual<typeof import('./font')>('./font');
    sizes = Object.fromEntries(Object.entries(font.size).map(([name, size]) => [name, size * fontScale]));
  });
  return sizes as typeof import('./font').font.size;
}

test('text grows with the resident’s setting, as long as a word of fifteen letters fits on the screen', () => {
  const usual = getShownSizes(1);
  const large = getShownSizes(2);
  expect(large.s).toBe(2 * usual.s);
  expect(large.xl).toBeGreaterThan(1.3 * usual.xl);
  expect(15 * 0.62 * large.xl).toBeLessThan(0.81 * 360);
  expect(large.xxxl).toBeCloseTo(usual.xxxl); // the largest size fills the screen already
});
