import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import type { Post } from '@core/api/types';
import { withTabLoading } from '@/components/screens/withTabLoading';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { EmptyList } from '../parts/EmptyList';
import { FlatListWithBackToTop } from '../parts/FlatListWithBackToTop';
import { postsAction, singlePostActions } from '../state/actions';
import { postsSelector } from '../state/selectors';
import { isAmong } from '../state/threads';
import { PostCard } from './PostCard';

type Props = {
  posts: Post[];
  noPosts: string;
  hasFailed: boolean;
  fetchData: () => void;
  page: number;
  totalPages: number;
  refreshing: boolean;
  onRefresh: () => void;
  fetchNext: () => void;
};

const PostsList = withTabLoading(function PostsList({
  posts,
  noPosts,
  hasFailed,
  fetchData,
  ...paging
}: Props) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(authSelector.getUserId);
  if (posts.length === 0) return <EmptyList message={noPosts} hasFailed={hasFailed} fetchData={fetchData} />;
  return (
    <FlatListWithBackToTop
      {...paging}
      data={posts}
      keyExtractor={({ thread_id }) => String(thread_id)}
      renderItem={({ item: post }) => {
        const isLiked = isAmong(post.likes_by, userId);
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
      }}
    />
  );
});

type TabProps = { focused: boolean };

export function MostRecentPostsContainer({ focused }: TabProps) {
  const dispatch = useAppDispatch();
  return (
    <PostsList
      focused={focused}
      posts={useAppSelector(postsSelector.getMostRecentPosts)}
      noPosts="There are currently no recent posts"
      page={useAppSelector(postsSelector.getMostRecentPostsNextPage)}
      totalPages={useAppSelector(postsSelector.getMostRecentPostsTotalPages)}
      isFetching={useAppSelector(postsSelector.isFetchingMostRecentPosts)}
      hasFailed={useAppSelector(postsSelector.haveMostRecentPostsFailed)}
      refreshing={useAppSelector(postsSelector.isRefreshingMostRecentPosts)}
      fetchData={() => dispatch(postsAction.fetchMostRecentPosts())}
      onRefresh={() => dispatch(postsAction.refreshMostRecentPosts())}
      fetchNext={() => dispatch(postsAction.fetchNextMostRecentPosts())}
    />
  );
}

export function MostPopularPostsContainer({ focused }: TabProps) {
  const dispatch = useAppDispatch();
  return (
    <PostsList
      focused={focused}
      posts={useAppSelector(postsSelector.getMostPopularPosts)}
      noPosts="There are currently no popular posts"
      page={useAppSelector(postsSelector.getMostPopularPostsNextPage)}
      totalPages={useAppSelector(postsSelector.getMostPopularPostsTotalPages)}
      isFetching={useAppSelector(postsSelector.isFetchingMostPopularPosts)}
      hasFailed={useAppSelector(postsSelector.haveMostPopularPostsFailed)}
      refreshing={useAppSelector(postsSelector.isRefreshingMostPopularPosts)}
      fetchData={() => dispatch(postsAction.fetchMostPopularPosts())}
      onRefresh={() => dispatch(postsAction.refreshMostPopularPosts())}
      fetchNext={() => dispatch(postsAction.fetchNextMostPopularPosts())}
    />
  );
}
