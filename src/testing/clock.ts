import { act } from '@testing-library/react-native';

/** Moves Jest's clock on, and draws what its timers have changed. */
export const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/** The same where timers and promises follow one another. */
export const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
