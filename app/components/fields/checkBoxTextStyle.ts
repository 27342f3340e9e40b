import { appStyles } from '@/theme';

const { color: _dependsOnTheTick, ...label } = appStyles.text.label;

export const checkBoxTextStyle = { ...label, fontWeight: 'normal' } as const;
