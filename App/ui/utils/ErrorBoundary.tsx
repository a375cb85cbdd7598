import { Component, type ReactNode } from 'react';

interface Props {
  renderFallback: (error: Error) => ReactNode;
  onError?: (error: Error) => void;
  children?: ReactNode;
}

/** Draws the fallback in place of what failed; give it another `key` to try again. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  state: { error?: Error } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }

  componentDidCatch(error: Error) {
    this.props.onError?.(error);
  }

  render() {
    return this.state.error ? this.props.renderFallback(this.state.error) : this.props.children;
  }
}
