import { appStyles } from '@/theme';

export const formStyles = {
  fields: { paddingHorizontal: appStyles.edge, gap: appStyles.space.m },
} as const;
