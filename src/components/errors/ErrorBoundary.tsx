import { Component, type ComponentType, type ErrorInfo, type ReactNode } from 'react';

import { logError } from '@/services/logging/log';

import { GenericError } from './GenericError';

export type ErrorBoundaryProps = {
  children: ReactNode;
  /** Draw nothing in place of what failed. */
  ignoreSilently?: boolean;
};

type ErrorBoundaryState = {
  hasError: boolean;
  error?: unknown;
};

function toError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown;
  try {
    return new Error(JSON.stringify(thrown));
  } catch {
    return new Error('A value without JSON form');
  }
}

/** Shows an error screen in place of a part of the app that failed while drawing. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  state: ErrorBoundaryState = { hasError: false };

  static getDerivedStateFromError(thrown: unknown): ErrorBoundaryState {
    return { hasError: true, error: thrown ? toError(thrown) : undefined };
  }

  componentDidCatch(thrown: unknown, errorInfo: ErrorInfo) {
    logError((thrown as Error | undefined)?.message, {
      tags: {
        component: 'ErrorBoundary',
        action: 'componentDidCatch',
        errorInfo: JSON.stringify(errorInfo),
        error: toError(thrown),
      },
    });
  }

  resetErrorBoundary = () => this.setState({ hasError: false });

  render() {
    if (!this.state.hasError) return this.props.children;
    if (this.props.ignoreSilently) return null;
    return <GenericError resetErrorBoundary={this.resetErrorBoundary} error={this.state.error} />;
  }
}

export function withErrorBoundary<Props extends object>(Wrapped: ComponentType<Props>) {
  return function WithErrorBoundary(props: Props) {
    return (
      <ErrorBoundary>
        <Wrapped {...props} />
      </ErrorBoundary>
    );
  };
}
