import { Component, type ReactNode } from 'react';

export interface ErrorBoundaryProps {
  children: ReactNode;
  /** Draw nothing in place of what failed. */
  ignoreSilently?: boolean;
}

export class ErrorBoundary extends Component<ErrorBoundaryProps> {
  render() {
    return this.props.children;
  }
}
