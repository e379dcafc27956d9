import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { pass } from '@/testing/clock';

import { holdSecondTap, isSecondTap, SecondTapGuard } from './index.native';

/** Touches a place, and tells whether the guard takes the touch from what lies there. */
const touch = (pageX: number, pageY: number, screenY?: number): boolean =>
  screen.getByTestId('app').parent!.parent!.props.onStartShouldSetResponderCapture({
    nativeEvent: { pageX, pageY, ...(screenY !== undefined && { screenX: pageX, screenY }) },
  });

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <SecondTapGuard>
      <View testID="app" />
    </SecondTapGuard>,
  );
  pass(1000);
});
afterEach(() => jest.useRealTimers());

test('only the second tap at a place where something has just opened is held', () => {
  expect(touch(100, 300)).toBe(false);
  expect(touch(100, 300)).toBe(false);
  holdSecondTap();
  pass(400);
  expect(touch(110, 320)).toBe(true);
  expect(isSecondTap()).toBe(true);
  // Her thumb, which corrects a wrong tab, lands between the two.
  expect(touch(165, 300)).toBe(false);
  expect(touch(110, 500)).toBe(false);
  expect(touch(110, 500)).toBe(false);
  expect(isSecondTap()).toBe(false);
  pass(200);
  expect(touch(110, 320)).toBe(false);
});

test('a phone that draws for long holds the tap that waited meanwhile', () => {
  touch(100, 300);
  holdSecondTap();
  jest.setSystemTime(Date.now() + 2000);
  expect(touch(100, 300)).toBe(true);
});

test('a clock that is set back holds no later tap', () => {
  touch(100, 300);
  holdSecondTap();
  pass(100);
  jest.setSystemTime(Date.now() - 86_400_000);
  expect(touch(100, 300)).toBe(true);
  pass(600);
  expect(isSecondTap()).toBe(false);
  expect(touch(100, 300)).toBe(false);
});

test('a modal page of iOS, which counts from its own edge, is no other place', () => {
  touch(100, 300, 300);
  holdSecondTap();
  expect(touch(100, 230, 300)).toBe(true);
});
