import { appStyles, createThemedStyles } from '@/theme';

export const warningStyles = createThemedStyles({ title: appStyles.text.sectionTitle });
