import { appStyles } from '@/theme';

const { color, space } = appStyles;

export const listStyles = {
  list: { flex: 1, backgroundColor: color.screenBg },
  cards: { alignItems: 'center', gap: space.l, paddingVertical: space.m },
} as const;
