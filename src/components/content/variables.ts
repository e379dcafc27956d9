import type { RichTextNode } from '@vesk/content/types';
import type { ReactNode } from 'react';

export type Variables = Record<string, string | number | null | undefined>;

/** Fills "{{name}}" in a text, or in the texts of a list. Without a record the placeholders stay. */
export function parseAndInjectVariables<Value extends ReactNode>(value: Value, variables?: Variables): Value {
  if (!variables) return value;
  if (Array.isArray(value)) return value.map((part) => parseAndInjectVariables(part, variables)) as unknown as Value;
  if (typeof value !== 'string') return value;
  return value.replace(/\{\{(.+?)\}\}/g, (_placeholder, name: string) =>
    Object.hasOwn(variables, name) ? String(variables[name] ?? '') : '',
  ) as Value;
}

/** The bare text of a rich text, for labels and analytics. */
export function convertRichContentToString(nodes?: RichTextNode[] | null, variables?: Variables): string {
  return (nodes ?? [])
    .map(({ value, content }) =>
      value === undefined ? convertRichContentToString(content, variables) : parseAndInjectVariables(value, variables),
    )
    .join('');
}
