import { openPhone, platform } from './fixtures';

test('a document that comes as a web page can be read, and its links lead on', async () => {
  const phone = await openPhone();
  const uri = 'http://localhost:3000/pages/medication-guide.pdf';
  await phone.open('WebViewScreen', { uri, title: 'Medication Guide', showShareButton: true });
  const shows = (view: RegExp) => phone.views().find(({ viewName }) => view.test(viewName));
  if (platform === 'ios') return void (await phone.waitFor(() => shows(/RNCWebView/)));

  const document = await phone.waitFor(() => shows(/RNPDFPdfView/));
  expect(shows(/RNCWebView/)).toBeUndefined();
  phone.send(document, 'topChange', { message: 'linkPressed|https://vesk.example/legal' });
  await phone.waitFor(() => phone.traces.opened.includes('https://vesk.example/legal'));
});
