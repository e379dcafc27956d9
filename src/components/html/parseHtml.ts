import { Parser } from 'htmlparser2';

/** A stretch of text with the inline tags around it, outermost first. */
export type HtmlSpan = { text: string; tags: string[]; href?: string };
export type HtmlBlock = { tag: string; children: HtmlNode[] };
/** A block, or the spans of the text that flows between two blocks. */
export type HtmlNode = HtmlBlock | HtmlSpan[];

const BLOCK = /^(p|div|ul|ol|li|h[1-6]|blockquote|section|article|header|footer|table|tr|td|th|dl|dt|dd|pre|hr)$/;
const DROPPED = /^(script|style|head|title|template|noscript|iframe|object|svg)$/;

/** White space counts once, and not at all beside a block or a line break. */
function tidy(spans: HtmlSpan[]) {
  const tidied: HtmlSpan[] = [];
  const trimEnd = () => {
    const last = tidied.at(-1);
    if (last?.text === ' ') tidied.pop();
    else if (last) last.text = last.text.replace(/ $/, '');
  };
  for (const span of spans) {
    if (span.text === '\n') trimEnd();
    const followsSpace = /[ \n]$/.test(tidied.at(-1)?.text ?? ' ');
    const text = followsSpace ? span.text.replace(/^ /, '') : span.text;
    if (text) tidied.push({ ...span, text });
  }
  trimEnd();
  return tidied;
}

/** Keeps tags, text and the addresses of links. No other attribute is read. */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlBlock = { tag: 'body', children: [] };
  const blocks = [root];
  const inline: { tag: string; href?: string }[] = [];
  let spans: HtmlSpan[] = [];
  let droppedDepth = 0;

  const addText = (text: string) =>
    spans.push({ text, tags: inline.map(({ tag }) => tag), href: inline.find(({ tag }) => tag === 'a')?.href });
  const endText = () => {
    const tidied = tidy(spans);
    if (tidied.length > 0) blocks.at(-1)?.children.push(tidied);
    spans = [];
  };

  new Parser({
    onopentag(tag, { href }) {
      if (droppedDepth > 0 || DROPPED.test(tag)) droppedDepth++;
      else if (BLOCK.test(tag)) {
        endText();
        const block = { tag, children: [] };
        blocks.at(-1)?.children.push(block);
        blocks.push(block);
      } else {
        if (tag === 'br') addText('\n');
        inline.push({ tag, href });
      }
    },
    ontext(text) {
      // Not `\s`, which would take non-breaking spaces too.
      if (droppedDepth === 0) addText(text.replace(/[ \t\r\n\f]+/g, ' '));
    },
    onclosetag(tag) {
      if (droppedDepth > 0) droppedDepth--;
      else if (BLOCK.test(tag)) {
        endText();
        blocks.pop();
      } else inline.pop();
    },
  }).end(html);

  endText();
  return root.children;
}
