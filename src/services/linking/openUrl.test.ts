import { address } from '@/platform/address';

import { openMapDirectionsUrl, openPhoneCall, openUrl } from './openUrl';

const open = jest.spyOn(address, 'open').mockResolvedValue();

test('a telephone number reaches the dialler as it is written', async () => {
  await openPhoneCall('(212) 555-0143');
  expect(open).toHaveBeenCalledWith('tel:(212) 555-0143');
});

test('the name of a place cannot change the rest of the search', async () => {
  await openMapDirectionsUrl({ name: 'Skin & Co #2', latitude: 40.7, longitude: -73.99 });
  expect(open).toHaveBeenCalledWith(expect.stringMatching(/\/maps\?q=Skin%20%26%20Co%20%232&sll=40.7,-73.99$/));
});

test('an address that no app takes is refused with its name', async () => {
  open.mockClear();
  await expect(openUrl('fax:1')).rejects.toBe("Can't open url fax:1, url not supported");
  expect(open).not.toHaveBeenCalled();
});
