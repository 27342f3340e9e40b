import { appStyles } from '@/theme';

export const warningTitle = { fontFamily: appStyles.font.type.semiBold, fontSize: appStyles.font.size.m };
