import { screen } from '@testing-library/react-native';

import type { BrandFields } from '@/features/Content/entries';
import { backEnd } from '@/testing/localBackEnd';
import { renderInApp } from '@/testing/renderInApp';

import { brandTreatment, Tags } from './Tags';

const facts = { treatmentPrice: '$400', treatmentFrequency: 'Yearly', treatmentPoints: '200 Points' };
const two = { treatmentFrequencyDisclaimer: 'At most.', treatmentPriceDisclaimer: 'On average.' };

test.each<[string, BrandFields, string, [price: string, frequency: string, footnotes?: string]]>([
  ['none', {}, 'on', ['$400', 'Yearly']],
  ['one', { treatmentPriceDisclaimer: 'On average.' }, 'on', ['$400*', 'Yearly', '*On average.']],
  ['two', two, 'on', ['$4001', 'Yearly2', '1On average.2At most.']],
  [
    'one of a fact without a tag, which counts too',
    { treatmentPriceDisclaimer: 'On average.', treatmentResultsTimeDisclaimer: 'Varies.' },
    'on',
    ['$4002', 'Yearly', '1Varies.2On average.'],
  ],
  ['two, but the flag is off', two, 'off', ['$400', 'Yearly']],
])('disclaimers: %s', async (_case, disclaimers, treatment, [price, frequency, footnotes]) => {
  backEnd.state.flags.contentful_productFactSheets_mobile!.treatment = treatment;
  await renderInApp(<Tags ItemData={brandTreatment} brandData={{ ...facts, ...disclaimers }} />);

  expect(screen.getByTestId('treatmentPrice')).toHaveTextContent(price);
  expect(screen.getByTestId('treatmentFrequency')).toHaveTextContent(frequency);
  expect(screen.getByTestId('treatmentPoints')).toHaveTextContent('Earn 200 Points');
  expect(screen.queryByTestId('treatmentDowntime')).toBeNull();
  if (footnotes) expect(screen.getByTestId('tag-footnotes')).toHaveTextContent(footnotes);
  else expect(screen.queryByTestId('tag-footnotes')).toBeNull();
});
