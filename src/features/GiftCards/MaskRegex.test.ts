import { maskGiftCardCode } from './MaskRegex';

it.each([
  ['abcd1234efgh', 'abcd1234efgh'],
  ['abcd1234efghi', 'abcd-1234-efgh-i'],
  ['abcd-efgh-ijkl-', 'abcd-efgh-ijkl'],
  ['ab-cdefg-hij', 'ab-cdefg-hij'],
  [' 1234 5678 9012 345é6\n', '1234-5678-9012-3456'],
  ['-------------', ''],
])('shows %j as %j', (typed, shown) => expect(maskGiftCardCode(typed)).toBe(shown));
