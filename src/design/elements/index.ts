// The one entry to the newer half of the design: tokens, their provider, its texts and what goes with them.
export { getProcessedStyle } from './getProcessedStyle';
export { DarkTheme, LightTheme } from './tokens/themes';
export * from './tokens/autoValueProxy';
export * from './VeskElementsProvider';
export { VeskMarkdown } from '@/design/markdown/VeskMarkdown';
export * from '@/design/typography/elements';
export * from '@/design/layout/If';
