import { expect, test } from './fixtures';
import { openStory } from './openStory';

test("texts are drawn in their sizes and in the app's own faces", async ({ page }) => {
  await openStory(page, 'Vesk DS.Foundation', 'Typography Body');
  const text = page.getByText('Body Medium Regular');
  await expect(text).toHaveCSS('font-size', '16px');
  await expect(text).toHaveCSS('line-height', '23.2px');
  await expect(text).toHaveCSS('font-family', /^graphik/);

  // A face is only fetched when a text needs it, and a face that fails leaves the browser's own.
  const facesOfTexts = () =>
    page.evaluate(() =>
      [...document.fonts]
        .filter(({ status }) => status !== 'unloaded')
        .map(({ family, weight, status }) => `${family} ${weight} ${status}`),
    );
  await expect.poll(facesOfTexts).toContain('graphik 700 loaded');
  expect((await facesOfTexts()).filter((face) => face.endsWith('error'))).toEqual([]);
});
