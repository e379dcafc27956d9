import { Markdown, type MarkdownRule, type MarkdownStyle } from '@/design/markdown/Markdown';
import type { MarkdownNode } from '@/design/markdown/parseMarkdown';
import { rules } from '@/design/markdown/VeskMarkdown';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BaseText } from '@/design/typography/BaseText';

type SectionTextProps = { content: string; onLinkPress: (address: string, text: string) => void };

const textOf = ({ content, children }: MarkdownNode): string => content + children.map(textOf).join('');

/** A section's markdown in the colours of legal texts. */
export function SectionText({ content, onLinkPress }: SectionTextProps) {
  const { legal } = useTheme();
  const markdownStyle: MarkdownStyle = {
    body: { fontFamily: 'graphik-Regular', fontSize: 16, lineHeight: 28, color: legal.textColor, marginHorizontal: 16 },
  };
  const link: MarkdownRule = (node, children, sheet) => (
    <BaseText
      key={node.key}
      accessibilityRole="link"
      onPress={() => onLinkPress(node.href, textOf(node))}
      style={sheet.link}
    >
      {children}
    </BaseText>
  );

  return <Markdown content={content} markdownStyle={markdownStyle} rules={{ ...rules, link }} />;
}
