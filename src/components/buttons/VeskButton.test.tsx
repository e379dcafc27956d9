import { fireEvent, render, screen } from '@testing-library/react-native';

import { ArrowRight } from '@/assets/icons/icons';

import { VeskButton } from './VeskButton';
import type { VeskButtonColor } from './veskButtonStyles';

const draw = (look: { color?: VeskButtonColor; solid?: boolean; outline?: boolean; disabled?: boolean }) => {
  render(<VeskButton title="Book" onPress={jest.fn()} {...look} />);
  return screen.getByRole('button');
};

test.each<[string, Parameters<typeof draw>[0], object, object]>([
  ['solid', {}, { backgroundColor: '#090909' }, { color: '#ffffff' }],
  [
    'outlined',
    { outline: true },
    { backgroundColor: 'transparent', borderWidth: 1, borderColor: '#090909' },
    { color: '#090909' },
  ],
  ['ghost', { solid: false, color: 'brand' }, { backgroundColor: 'transparent' }, { color: '#9a6b5e' }],
])('a button is %s', (_, look, surface, title) => {
  expect(draw(look)).toHaveStyle(surface);
  expect(screen.getByText('Book')).toHaveStyle(title);
});

test('a loading button keeps its size and can still be pressed', () => {
  const onPress = jest.fn();
  render(<VeskButton title="Book" rightIcon={ArrowRight} loading onPress={onPress} />);
  expect(screen.getByText('Book', { includeHiddenElements: true })).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { busy: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a disabled button does nothing', () => {
  const onPress = jest.fn();
  render(<VeskButton title="Book" disabled onPress={onPress} />);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).not.toHaveBeenCalled();
});
