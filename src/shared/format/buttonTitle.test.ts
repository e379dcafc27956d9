import { formatButtonTitle } from './buttonTitle';

test.each([
  ['view all offers', 'View All Offers'],
  ['Terms Of Use', 'Terms of Use'],
  ['log in', 'Log In'],
  // Beginnings of brand names stay as they were typed, and "on" begins one.
  ['log on', 'Log on'],
  ['LEARN MORE', 'LEARN MORE'],
  ['try 3D imaging', 'Try 3D Imaging'],
  ['see myOffers now', 'See Myoffers Now'],
  ['hEllo there', 'HEllo There'],
  ['about serevo® offers', 'About serevo® Offers'],
  ['view  all', 'View  All'],
  ['', ''],
  [undefined, undefined],
])('a button titled %j reads %j', (typed, shown) => {
  expect(formatButtonTitle(typed)).toBe(shown);
});
