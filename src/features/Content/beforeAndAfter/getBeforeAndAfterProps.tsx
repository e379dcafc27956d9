import type { RichTextNode } from '@vesk/content/types';
import { StyleSheet } from 'react-native';

import { RichText } from '@/components/content/RichText';
import { Typography } from '@/design/typography/presets';
import type { ContentEntry, Linked } from '@/services/content/contentEntry';
import { pictureOf, type ImageFields } from '@/services/content/media';

import type { ConcernArea, Patient } from './BeforeAndAfter';

type ConcernAreaEntry = ContentEntry<{
  label?: string;
  beforeImage?: Linked<ImageFields>;
  afterImage?: Linked<ImageFields>;
  beforeText?: RichTextNode;
  afterText?: RichTextNode;
}>;

type PatientEntry = ContentEntry<{
  patientDescription?: RichTextNode;
  concernAreas?: ConcernAreaEntry[];
  avatarImage?: Linked<ImageFields>;
}>;

export type SliderFields = {
  headlineRichText?: RichTextNode;
  patient?: PatientEntry[];
  dragButtonText?: string;
  disclaimerText?: RichTextNode;
  copy?: RichTextNode;
  footnote?: ContentEntry<{ footnote?: RichTextNode }>[];
};

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  description: { textAlign: 'center', lineHeight: 20 },
  name: { textAlign: 'center', fontSize: 20, lineHeight: 28, marginBottom: 16 },
});
const centred = { text: styles.centred };

const caption = (text?: RichTextNode) =>
  text && <RichText richText={text} paragraphPreset="caption-M-regular" styleSheet={centred} />;

function toConcernArea({ fields }: ConcernAreaEntry): ConcernArea {
  const before = pictureOf(fields.beforeImage);
  const after = pictureOf(fields.afterImage);
  return {
    label: fields.label ?? '',
    beforeImage: before.src,
    beforeImageAlt: before.alt,
    afterImage: after.src,
    afterImageAlt: after.alt,
    beforeText: caption(fields.beforeText),
    afterText: caption(fields.afterText),
  };
}

/** Leaves out the patients that an editor hasn't finished. */
export const getBeforeAndAfterPatientData = (patients: PatientEntry[] = []): Patient[] =>
  patients.flatMap(({ fields: { patientDescription, concernAreas, avatarImage } }) => {
    if (!patientDescription || !concernAreas || !avatarImage) return [];
    const { src, alt } = pictureOf(avatarImage);
    const description = (
      <RichText
        richText={patientDescription}
        paragraphPreset="body-M-regular"
        styleSheet={{ text: styles.description }}
        customRenderNodeOptions={{
          'heading-3': (_, children) => (
            <Typography preset="headline-S-petersburg" component="h3" style={styles.name}>
              {children}
            </Typography>
          ),
        }}
      />
    );
    return [{ description, concernAreas: concernAreas.map(toConcernArea), avatarImage: src, avatarImageAltText: alt }];
  });

export const getBeforeAndAfterProps = (fields: SliderFields) => ({
  title: <RichText richText={fields.headlineRichText} styleSheet={centred} />,
  patientData: getBeforeAndAfterPatientData(fields.patient),
  sliderLabel: fields.dragButtonText,
  disclaimer: <RichText richText={fields.disclaimerText} paragraphPreset="body-S-regular" styleSheet={centred} />,
  copy: <RichText richText={fields.copy} paragraphPreset="body-XL-regular" />,
  footnotes: fields.footnote?.map(({ sys, fields: { footnote } }) => (
    <RichText key={sys.id} richText={footnote} paragraphPreset="body-S-regular" />
  )),
});
