import { appStyles } from '@/theme';

/** The least height of the block that heads a profile or detail screen; avatars take their size from it. */
export const CONTAINER_HEIGHT = 0.2 * appStyles.dimension.fullHeight;
