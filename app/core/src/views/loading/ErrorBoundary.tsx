import { Component, createContext, type ComponentType, type ReactNode } from 'react';
import { sentry } from '../../services/sentry';

export type FailureProps = { onRetry: () => void };

/** Replaces a view that has failed. The app provides it once, at the root. */
export const FailureView = createContext<ComponentType<FailureProps>>(() => null);

type Props = {
  children: ReactNode;
  /** Replaces the app's `FailureView`, which is too big for small views. */
  failed?: (retry: () => void) => ReactNode;
};

type Subscribe = (listener: () => void) => () => void;
let followData: Subscribe = () => () => undefined;
/** Makes all boundaries try again when the data change, since those may have caused the failure. */
export const redrawFailedViewsOn = (subscribe: Subscribe) => void (followData = subscribe);

/** Limits a failure to the view in which it happens, until the data change or the resident tries again. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });

  private pause = 1000;
  private stopFollowing = () => {};

  override componentDidCatch(error: unknown) {
    sentry.captureException(error, {}, false);
    this.stopFollowing();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = followData(() => (timer ??= setTimeout(this.retry, this.pause)));
    this.stopFollowing = () => {
      clearTimeout(timer);
      stop();
    };
  }

  override componentWillUnmount() {
    this.stopFollowing();
  }

  private retry = () => {
    this.stopFollowing();
    this.pause *= 2; // other data may change all the time
    this.setState({ hasFailed: false });
  };

  override render() {
    const { children, failed } = this.props;
    if (!this.state.hasFailed) return children;
    if (failed) return failed(this.retry);
    return <FailureView.Consumer>{(Failure) => <Failure onRetry={this.retry} />}</FailureView.Consumer>;
  }
}
