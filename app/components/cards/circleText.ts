import { appStyles } from '@/theme';

/** Of what is written in a coloured circle: white beside a property's own colours, where it can be read. */
export function getCircleTextColor(circle: string): string {
  const { isDefault, getText1 } = appStyles.theme;
  return isDefault() || appStyles.isLight(circle) ? getText1() : 'white';
}
