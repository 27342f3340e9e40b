export const useVisibleFocus = () => ({
  onLayout: () => document.activeElement?.scrollIntoView({ block: 'nearest' }),
});
