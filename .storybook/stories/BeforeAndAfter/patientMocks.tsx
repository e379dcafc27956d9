import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BaseText } from '@/design/typography/BaseText';
import { Typography } from '@/design/typography/presets';
import type { ConcernArea, Patient } from '@/features/Content/beforeAndAfter/BeforeAndAfter';

import { drawing } from '../../samplePictures';

const styles = StyleSheet.create({ centred: { width: '100%', textAlign: 'center' }, bold: { fontWeight: 'bold' } });

const bold = (words: string) => <BaseText style={styles.bold}>{words}</BaseText>;
const centred = (words: ReactNode, preset: 'body-S-regular' | 'body-L-regular' = 'body-S-regular') => (
  <Typography component="p" preset={preset} style={styles.centred}>
    {words}
  </Typography>
);
const large = (words: string) => centred(words, 'body-L-regular');

export const exampleDisclaimerOptions = {
  simpleString: <Typography preset="body-L-regular">Example simple string</Typography>,
  multilineString: large('string line 1\nstring line 2'),
};

const SHORT =
  'The schooner left the harbor at dawn with a fair wind abeam, topsails drawing and the crew coiling down lines along the weather rail. By noon the lookout had raised the lighthouse on the point, and the bosun piped all hands to shorten sail for a blow.';
const LONG =
  'Rain swept the deck, the scuppers ran full, and the helmsman held her close while the mate called soundings from the bow. When the clouds parted the tide had turned, gulls wheeled over the mizzen, and the anchor went down in six fathoms off a dark bay. Lanterns were lit fore and aft, and the cook sent up some tea.';

export const exampleCopyOptions = {
  paragraph: <Typography preset="body-L-regular">{SHORT}</Typography>,
  paragraphs: (
    <>
      {[SHORT, LONG, LONG].map((words, index) => (
        <Typography key={index} component="p" preset="body-L-regular">
          {'\n'}
          {bold('FROM THE SHIP’S LOG\n')}
          {words}
        </Typography>
      ))}
    </>
  ),
};

type Area = Pick<ConcernArea, 'label' | 'beforeText' | 'afterText'>;

const patientOf =
  (product: string, concern: string) =>
  (name: string, areas: Area[], description?: ReactNode): Patient => ({
    description,
    avatarImage: drawing(`result/${concern}/after/${name}`),
    avatarImageAltText: `${name} portrait`,
    concernAreas: areas.map((area) => ({
      ...area,
      beforeImage: drawing(`result/${concern}/before/${name}`),
      beforeImageAlt: `${name} before ${product}`,
      afterImage: drawing(`result/${concern}/after/${name}`),
      afterImageAlt: `${name} some weeks after ${product}`,
    })),
  });
const serevoPatient = patientOf('SEREVO® Cosmetic', 'lines');
const skincarePatient = patientOf('Epivance® Nimbrel', 'skin');

const FROWN = 'frown lines';
const FOREHEAD = 'forehead lines';
const area = (label: string, after = 'AFTER'): Area => ({
  label,
  beforeText: centred('BEFORE'),
  afterText: centred(after),
});
const skinArea = (after: string): Area => ({
  label: "crow's feet",
  beforeText: large('BASELINE'),
  afterText: large(after),
});
const treated = centred('Treated for frown lines, crow’s feet, and forehead lines');

export const mockPatientData = {
  serevo: [
    serevoPatient('Maya', [{ label: FROWN }, { label: FOREHEAD }], treated),
    serevoPatient(
      'Nora',
      [area(FROWN, 'AFTER\n(Day 30)'), area(FOREHEAD)],
      centred(
        <>
          {bold('Age:')}
          {' 44\n'}
          {bold('Treated:')} frown lines and forehead lines
        </>,
      ),
    ),
    serevoPatient('Alexis', [area(FROWN), area('crow’s feet'), area(FOREHEAD)], treated),
    serevoPatient('Dana', [area(FROWN), area(FOREHEAD)], treated),
  ],
  epivanceNimbrel: [
    skincarePatient('Priya', [skinArea('15 MINUTES\nAFTER FIRST\nAPPLICATION')]),
    skincarePatient('Helen', [skinArea('WEEK 8')]),
  ],
};
