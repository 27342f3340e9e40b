import type { Id } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { Icon } from '@core/views/pictures/Icon';
import { HeaderRight } from '@/components/screens/HeaderRight';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { singlePostActions } from '../state/actions';
import { singlePostSelector } from '../state/selectors';

/** Likes the open post, once it has loaded. */
export function LikeHeaderRight({ threadId }: { threadId: Id }) {
  const dispatch = useAppDispatch();
  const isThere = useAppSelector((state) => !!singlePostSelector.getSinglePost(state, threadId));
  const userId = useAppSelector(authSelector.getUserId);
  const isLiked = useAppSelector((state) => singlePostSelector.hasLikedPost(state, userId));
  if (!isThere) return null;

  function toggle() {
    if (isLiked) return dispatch(singlePostActions.unlikePost(threadId));
    tracker.logEvent('COMMUNITY_DETAILS_POST_LIKE');
    dispatch(singlePostActions.likePost(threadId));
  }
  return (
    <HeaderRight
      accessibilityLabel={isLiked ? 'Unlike' : 'Like'}
      onPress={toggle}
      image={
        <Icon
          name={isLiked ? 'heart' : 'heart-outline'}
          size={Math.max(24, 0.05 * appStyles.dimension.fullWidth)}
          color={appStyles.theme.getPrimaryText()}
        />
      }
    />
  );
}
