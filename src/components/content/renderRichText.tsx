import type { RichTextNode } from '@vesk/content/types';
import { cloneElement, Fragment, isValidElement, type ReactNode } from 'react';

export type RichTextRenderOptions = {
  renderMark: Record<string, (text: ReactNode) => ReactNode>;
  /** By type of node; the children are drawn already. A node without an entry shows only its children. */
  renderNode: Record<string, (node: RichTextNode, children: ReactNode[]) => ReactNode>;
  renderText?: (text: string) => ReactNode;
};

const withKey = (drawn: ReactNode, key: number) =>
  isValidElement(drawn) && drawn.key === null ? cloneElement(drawn, { key }) : drawn;

export function renderRichText(node: RichTextNode, options: RichTextRenderOptions): ReactNode {
  const { renderMark, renderNode, renderText } = options;

  if (node.nodeType === 'text') {
    const text: ReactNode = renderText ? renderText(node.value ?? '') : node.value;
    return (node.marks ?? []).reduce((inner, { type }) => renderMark[type]?.(inner) ?? inner, text);
  }

  const children = (node.content ?? []).map((child, index) => withKey(renderRichText(child, options), index));
  const draw = renderNode[node.nodeType];
  return draw ? draw(node, children) : <Fragment>{children}</Fragment>;
}
