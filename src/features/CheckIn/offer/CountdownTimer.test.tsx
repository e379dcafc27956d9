import { act, render, screen } from '@testing-library/react-native';

import { setClockBy } from '@/services/auth/tokens';

import { CountdownTimer } from './CountdownTimer';

test('the time left is right on a phone whose clock is a day ahead', () => {
  const now = Date.parse('2026-12-26T12:00:00Z');
  jest.useFakeTimers({ now: now + 86_400_000 });
  setClockBy(`.${btoa(JSON.stringify({ iat: now / 1000 }))}.`);
  render(<CountdownTimer countdownTo="2026-12-26T18:30:00Z" />);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByRole('timer')).toHaveTextContent('06hours29minutes59seconds');
  jest.useRealTimers();
});
