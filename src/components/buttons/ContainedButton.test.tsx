import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ContainedButton } from './ContainedButton';

test('a button shows its title in title case and takes presses', () => {
  const onPress = jest.fn();
  render(<ContainedButton title="view all offers" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'View All Offers' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a disabled button is drawn in its disabled colours and takes no presses', () => {
  const onPress = jest.fn();
  const renderTitle = jest.fn(() => <Text>Own title</Text>);
  render(<ContainedButton type="outline" disabled renderTitle={renderTitle} onPress={onPress} />);
  const button = screen.getByRole('button');
  fireEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();
  expect(renderTitle).toHaveBeenCalledWith('#A7A9AC');
  expect(button).toHaveStyle({ borderColor: '#A7A9AC', borderWidth: 1 });
});

test('a loading button shows only its spinner, keeps its name and still takes presses', () => {
  const onPress = jest.fn();
  render(
    <ContainedButton
      loading
      loadingTestID="spinner"
      title="log in"
      icon={<Text>icon</Text>}
      style={{ height: 56 }}
      onPress={onPress}
    />,
  );
  expect(screen.getByTestId('spinner')).toBeOnTheScreen();
  expect(screen.queryByText(/log in|icon/i)).toBeNull();
  const button = screen.getByRole('button', { name: 'Log In' });
  expect(button).toHaveStyle({ height: 56 });
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
});
