import { Component, createContext, type ComponentType, type ReactNode } from 'react';
import { sentry } from '../../services/sentry';

export type FailureProps = { onRetry: () => void };

/** What stands in place of a view that failed. The app gives its own look, once at the root. */
export const FailureView = createContext<ComponentType<FailureProps>>(() => null);

type Props = {
  children: ReactNode;
  /** In place of the app's `FailureView`: small views have no room for a sentence. */
  failed?: (retry: () => void) => ReactNode;
};

/** A view that fails takes only itself along. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    sentry.captureException(error, {}, false);
  }

  private retry = () => this.setState({ hasFailed: false });

  override render() {
    const { children, failed } = this.props;
    if (!this.state.hasFailed) return children;
    if (failed) return failed(this.retry);
    return <FailureView.Consumer>{(Failure) => <Failure onRetry={this.retry} />}</FailureView.Consumer>;
  }
}
