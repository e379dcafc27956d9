import type { ReactNode } from 'react';

type ConditionalProps = {
  /** Met when set and neither false, zero nor the empty text. */
  condition: unknown;
  children?: ReactNode;
};

// Callers build both branches either way, so neither may hold an expression that fails when it isn't drawn.

export function If({ condition, children }: ConditionalProps) {
  return condition ? children : null;
}

export function IfElse({ condition, children }: ConditionalProps & { children: [ReactNode, ReactNode] }) {
  return children[condition ? 0 : 1];
}

export function Unless({ condition, children }: ConditionalProps) {
  return condition ? null : children;
}
