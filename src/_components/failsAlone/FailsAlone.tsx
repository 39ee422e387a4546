import { Component, type ErrorInfo, type ReactNode } from 'react';
import { store } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';

type FailsAloneProps = {
  children: ReactNode;
  /** Names what is on show. After a failure nothing is drawn until this changes. */
  subject?: string;
  /** Has to mark as closed what failed. While it counts as open, nothing else of its kind opens. */
  onFailure?: () => void;
};

/** Stands around a dialog or a notice: when that can't be drawn, it disappears, and the screen beneath stays. */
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
