import { ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY } from '@vesk/content/safetyDocuments';

import { backEnd } from '@/testing/localBackEnd';

import { createContentClient } from './createContentClient';

const askForSafetyTexts = () => {
  const client = createContentClient();
  return Promise.all(
    [ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY].map((query) => client.query({ query })),
  );
};

test.each(['zephroBrochure', 'serevoPrescribingLink'])('the safety texts come without the link %s', async (id) => {
  backEnd.state.content[id]!.isDraft = true;
  await expect(askForSafetyTexts()).resolves.toHaveLength(3);
});

test.each([
  ['brand-zephro', /cannot be resolved/],
  ['template-AubrineOnly', /cannot be resolved/],
  ['localSafetyInformation', /safety lines are missing/],
])('without %s products would lose their safety line, so all fail', async (id, message) => {
  backEnd.state.content[id]!.isDraft = true;
  await expect(askForSafetyTexts()).rejects.toThrow(message);
});
