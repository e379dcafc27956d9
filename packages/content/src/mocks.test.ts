import { CONTENTFUL_BRAND_CODEIDS } from './brands';
import { CONTENTFUL_ISI_TEMPLATE_CODEIDS, getCodeIds } from './isiMachine';
import { getContentfulIsiTemplates } from './isiTemplates';
import { mockImportantSafetyInformation as sample } from './mocks';

const brands = Object.values(CONTENTFUL_BRAND_CODEIDS);

test('the sample holds each brand and each template once', () => {
  const codeIdsOf = (...collections: (typeof sample)[keyof typeof sample][]) =>
    collections.flatMap((collection) => collection!.items.map((item) => item!.codeId)).sort();

  expect(codeIdsOf(sample.longBrandNamesCollection, sample.shortBrandNameCollection)).toEqual([...brands].sort());
  expect(codeIdsOf(sample.templatesCollection)).toEqual(Object.values(CONTENTFUL_ISI_TEMPLATE_CODEIDS).sort());
});

test('every mix of brands gets all its safety lines from the sample', () => {
  const mixes = brands.reduce<string[][]>((all, one) => [...all, [one], ...all.map((mix) => [...mix, one])], []);
  const incomplete = mixes.filter(
    (mix) => getContentfulIsiTemplates(sample, mix)?.isiLinkTemplates.length !== getCodeIds(mix).codeIds.length,
  );

  expect(mixes).toHaveLength(1023);
  expect(incomplete).toEqual([]);
});
