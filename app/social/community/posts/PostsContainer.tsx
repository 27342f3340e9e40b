import type { Post } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { createPagedTab } from '../parts/createPagedTab';
import { postsAction, singlePostActions } from '../state/actions';
import { postsSelector } from '../state/selectors';
import { isAmong } from '../state/threads';
import { PostCard } from './PostCard';

function PostRow({ row: post }: { row: Post }) {
  const dispatch = useAppDispatch();
  const isLiked = isAmong(post.likes_by, useAppSelector(authSelector.getUserId));

  function toggleLike() {
    if (!isLiked) tracker.logEvent('COMMUNITY_SUMMARY_POST_LIKE');
    const { likePost, unlikePost } = singlePostActions;
    dispatch((isLiked ? unlikePost : likePost)(post.thread_id));
  }
  return (
    <PostCard
      post={post}
      isLiked={isLiked}
      toggleLike={toggleLike}
      open={() => navigation.navigate('SinglePost', { threadId: post.thread_id })}
    />
  );
}

const view = { RowView: PostRow, keyOf: ({ thread_id }: Post) => String(thread_id) };

export const MostRecentPostsContainer = createPagedTab(
  {
    get: postsSelector.getMostRecentPosts,
    isFetching: postsSelector.isFetchingMostRecentPosts,
    hasFailed: postsSelector.haveMostRecentPostsFailed,
    fetch: postsAction.fetchMostRecentPosts,
    isRefreshing: postsSelector.isRefreshingMostRecentPosts,
    refresh: postsAction.refreshMostRecentPosts,
    getNextPage: postsSelector.getMostRecentPostsNextPage,
    getTotalPages: postsSelector.getMostRecentPostsTotalPages,
    isFetchingNext: postsSelector.isFetchingNextMostRecentPosts,
    hasNextFailed: postsSelector.haveNextMostRecentPostsFailed,
    fetchNext: postsAction.fetchNextMostRecentPosts,
  },
  { ...view, none: 'There are currently no recent posts' },
);

export const MostPopularPostsContainer = createPagedTab(
  {
    get: postsSelector.getMostPopularPosts,
    isFetching: postsSelector.isFetchingMostPopularPosts,
    hasFailed: postsSelector.haveMostPopularPostsFailed,
    fetch: postsAction.fetchMostPopularPosts,
    isRefreshing: postsSelector.isRefreshingMostPopularPosts,
    refresh: postsAction.refreshMostPopularPosts,
    getNextPage: postsSelector.getMostPopularPostsNextPage,
    getTotalPages: postsSelector.getMostPopularPostsTotalPages,
    isFetchingNext: postsSelector.isFetchingNextMostPopularPosts,
    hasNextFailed: postsSelector.haveNextMostPopularPostsFailed,
    fetchNext: postsAction.fetchNextMostPopularPosts,
  },
  { ...view, none: 'There are currently no popular posts' },
);
