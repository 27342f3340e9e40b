import { appStyles, createThemedStyles } from '@/theme';

export const questionStyles = createThemedStyles({ title: appStyles.text.cardTitle });
