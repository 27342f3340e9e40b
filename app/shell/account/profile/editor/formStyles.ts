import { appStyles } from '@/theme';

export const formStyles = {
  fields: { paddingHorizontal: 0.07 * appStyles.dimension.fullWidth, gap: appStyles.space.m },
} as const;
