import type { Id } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

export type CommunityParams = {
  Community: undefined;
  SingleEvent: { threadId: Id };
  SinglePost: { threadId: Id };
};

export const communityLinks: StackLinks<CommunityParams> = {
  initialRouteName: 'Community',
  screens: { Community: '', SingleEvent: {}, SinglePost: {} },
};
