import { strings } from './copy';

test.each([
  ['04:59', 'Good evening, Anne'],
  ['05:00', 'Good morning, Anne'],
  ['11:59', 'Good morning, Anne'],
  ['12:00', 'Good afternoon, Anne'],
  ['17:00', 'Good evening, Anne'],
])('at %s a member reads "%s"', (time, greeting) => {
  const now = new Date(`2026-12-26T${time}:00`);
  expect(strings.accountDashboard.userGreeting('Anne', now)).toBe(greeting);
  expect(strings.accountDashboard.userGreeting('', now)).toBe(greeting.replace(', Anne', ''));
});

test('points are grouped by thousands', () => {
  expect([null, undefined, 0, 999, 1200, 1234567, -1200].map(strings.thousandSeparator)).toEqual([
    '0',
    '0',
    '0',
    '999',
    '1,200',
    '1,234,567',
    '-1,200',
  ]);
});
