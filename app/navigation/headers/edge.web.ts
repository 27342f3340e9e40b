import { appStyles } from '@/theme';

export const headerEdge = { button: appStyles.space.s, picture: 0.05 * appStyles.dimension.fullWidth };
