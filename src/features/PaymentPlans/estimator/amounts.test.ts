import { readTreatmentCost, refusalOf } from './amounts';

it.each([
  ['1000.125', false, 1000.12, '$1,000.12'],
  ['1000.375', false, 1000.38, '$1,000.38'],
  ['$1,234.5', false, 1234.5, '$1,234.5'],
  ['12.3.4', false, 12.34, '$12.34'],
  ['5-3', false, 5, '$5'],
  ['2000000', false, 1_000_000, '$1,000,000'],
  ['0', false, 0, '$0'],
  ['abc', false, 0, ''],
  ['.', false, 0, ''],
  ['1,5', true, 1.5, '$1.5'],
  ['١٢٫٥', true, 12.5, '$12.5'],
  ['1,234', true, 1.23, '$1.23'],
])('%p, with a decimal comma %p, reads as %p', (typed, commaIsDecimal, dollars, text) => {
  expect(readTreatmentCost(typed, { commaIsDecimal })).toEqual({ dollars, text });
});

it.each([0, 20_000, 850_049])('%p cents are not refused', (cents) => {
  expect(refusalOf(cents, 850_050)).toBeUndefined();
});

it.each([
  [19_999, 'minimum amount required to use a Payment Plan ($200).'],
  [-50_000, 'minimum'],
  [850_050, 'cannot equal or exceed your approved balance of $8,500.5.'],
])('%p cents are refused', (cents, reason) => {
  expect(refusalOf(cents, 850_050)).toContain(reason);
});
