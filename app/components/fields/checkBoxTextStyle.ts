import { appStyles } from '@/theme';

export const checkBoxTextStyle = {
  fontFamily: appStyles.font.type.medium,
  fontSize: appStyles.font.size.s,
  fontWeight: 'normal',
} as const;
