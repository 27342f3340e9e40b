import { withDataLoading } from '@core/views/loading/withDataLoading';
import { JumpingDots } from './JumpingDots';

/** Makes a screen ask for its data when it is first shown, with loading dots in its place meanwhile. */
export const withDataLoadingIndicator = withDataLoading(JumpingDots);
