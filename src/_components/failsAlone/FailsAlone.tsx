import { Component, type ErrorInfo, type ReactNode } from 'react';
import { store } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';

type FailsAloneProps = {
  children: ReactNode;
  /** What is on show. After a failure the next one is drawn again. */
  subject?: string;
  /** Closes what failed where it was opened: left open, it keeps the next of its kind away. */
  onFailure?: () => void;
};

/** For what comes up above a screen: when it can't be drawn, only it goes, and the screen stays. */
export class FailsAlone extends Component<FailsAloneProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    store.dispatch(sendError(eventFailureText('FailsAlone.componentDidCatch()', error) + componentStack, 83));
    this.props.onFailure?.();
  }

  override componentDidUpdate({ subject }: FailsAloneProps) {
    if (this.state.hasFailed && subject !== this.props.subject) this.setState({ hasFailed: false });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
