import type { ComponentProps } from 'react';

import { RichText } from '@/components/content/RichText';
import type { Variables } from '@/components/content/variables';
import { VeskImage } from '@/components/images/VeskImage';
import { veskColors } from '@/design/theme/veskColors';
import type { BlockImageFields } from '@/features/Content/entries';
import { pictureOf } from '@/services/content/media';

type ImageBlockProps = Partial<ComponentProps<typeof VeskImage>> & {
  fields: BlockImageFields;
  injectableVariables?: Variables;
};

/** A picture with the editor's disclaimer over its corner. */
export function ImageBlock({
  fields: { image, disclaimer, textColor },
  injectableVariables,
  ...look
}: ImageBlockProps) {
  return (
    <VeskImage
      {...pictureOf(image, 'original_secure_url')}
      includeDisclaimerText
      disclaimer={
        <RichText
          richText={disclaimer}
          injectableVariables={injectableVariables}
          styleSheet={{ text: { textAlign: 'right', color: textColor || veskColors.white } }}
        />
      }
      {...look}
    />
  );
}
