import { act, render, renderHook, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';

import { DimensionsProvider, useDimensions } from './DimensionsProvider';
import { If, IfElse, Unless } from './If';

const setWindow = (height: number) => {
  const size = { width: 390, height, scale: 2, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
};

test.each([
  [600, true, true, true],
  [640, false, true, true],
  [700, false, true, true],
  [850, false, false, true],
  [851, false, false, false],
])('a window %d high has its size classes', (height, isXSmallDevice, isSmallDevice, isMediumDevice) => {
  const { result } = renderHook(useDimensions, { wrapper: DimensionsProvider });
  act(() => setWindow(height));
  expect(result.current).toEqual({ width: 390, height, isXSmallDevice, isSmallDevice, isMediumDevice });
});

test.each([
  ['text', true],
  [1, true],
  [0, false],
  ['', false],
  [undefined, false],
])('the condition %j counts as met: %s', (condition, met) => {
  render(
    <>
      <If condition={condition}>
        <Text>if</Text>
      </If>
      <Unless condition={condition}>
        <Text>unless</Text>
      </Unless>
      <IfElse condition={condition}>
        <Text>first</Text>
        <Text>second</Text>
      </IfElse>
    </>,
  );
  const drawn = ['if', 'unless', 'first', 'second'].filter((text) => screen.queryByText(text));
  expect(drawn).toEqual(met ? ['if', 'first'] : ['unless', 'second']);
});
