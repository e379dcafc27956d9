import { cmsMarkdownStyles } from '@/components/content/markdownStyles';
import { VeskMarkdown } from '@/components/content/VeskMarkdown';
import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { TREMACOR_URLS } from '@/services/config/links';

import { PaddingDecorator } from '../decorators';

export default { title: 'Vesk Markdown', decorators: [PaddingDecorator(16)] } satisfies StoryKind;

const safetyLink = '/treatment-guide/serevo?isi=open#isi';

const description = `**SEREVO&reg; Cosmetic** smooths frown lines^1^ for up to four months<sup>2</sup>. It is a prescription medicine: please see its [Use(s) and Important Safety Information](${safetyLink}).`;

const isiContent = `SEREVO&reg; Cosmetic may cause serious side effects that can be life threatening, such as problems swallowing, speaking, or breathing. See all [Important Safety Information](${safetyLink}) and the [Medication Guide](${TREMACOR_URLS.medicationUrl}).`;

const isiHeader = 'Serevo Use(s) & Important Safety Information';

export const WithMarkdown: Story = {
  name: 'VeskMarkdown',
  render: () => (
    <VeskMarkdown
      markdownStyle={cmsMarkdownStyles()}
      content={description}
      isiTrayContent={{ trayContent: isiContent, trayHeader: isiHeader }}
    />
  ),
};
